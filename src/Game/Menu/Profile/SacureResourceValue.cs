using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Kestrava.Engine;

namespace Kestrava.Game.Menu;

/// <summary>Reads a number that an old version of the game kept enciphered. Nothing is enciphered any more.</summary>
[SuppressMessage("Security", "CA5350", Justification = "Stored values can only be read the way they were written.")]
[SuppressMessage("Security", "CA5351", Justification = "Stored values can only be read the way they were written.")]
public sealed class SacureResourceValue(string encryptionKey)
{
    private readonly Dictionary<string, float> _cache = [];

    public float Value => GetValue(encryptionKey, 0);

    /// <summary>The number, or the default when there is none that can be read.</summary>
    public float GetValue(string key, float defaultValue)
    {
        if (_cache.TryGetValue(key, out var known))
            return known;
        var cipher = Preferences.GetString(key + "_enc");
        if (cipher.Length == 0 || !TryDecipher(cipher, out var value))
            return defaultValue;
        _cache[key] = value;
        return value;
    }

    private bool TryDecipher(string cipher, out float value)
    {
        try
        {
            // The old version wrote numbers as the device's language does.
            return float.TryParse(DecryptString(cipher), NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.CurrentCulture, out value);
        }
        catch (Exception exception) when (exception is FormatException or CryptographicException)
        {
            value = 0;
            return false;
        }
    }

    private string DecryptString(string cipher)
    {
        var digest = MD5.HashData(Encoding.UTF8.GetBytes(encryptionKey));
        using var algorithm = TripleDES.Create();
        // A key of two parts uses the first one twice.
        algorithm.Key = [.. digest, .. digest[..8]];
        return Encoding.UTF8.GetString(algorithm.DecryptEcb(Convert.FromBase64String(cipher), PaddingMode.PKCS7));
    }
}
