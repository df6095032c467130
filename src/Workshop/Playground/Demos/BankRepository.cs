using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Knows where something is kept.</summary>
public abstract class Repository
{
    public abstract void Initialize();

    public abstract void Save();
}

/// <summary>Keeps the coins among the preferences.</summary>
public sealed class BankRepository : Repository
{
    public const string KEY = "BANK_KEY";

    public int coins { get; set; }

    public override void Initialize() => coins = Preferences.GetInt(KEY);

    public override void Save() => Preferences.SetInt(KEY, coins);
}
