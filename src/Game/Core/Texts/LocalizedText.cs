namespace Kestrava.Game.Core;

/// <summary>
/// A text that the player reads, known by its key. <c>text[language]</c> gives it in the language of that number.
/// </summary>
public readonly record struct LocalizedText(string Key)
{
    public string this[int language] => string.IsNullOrEmpty(Key) ? "" : Texts.Find(Key, language);

    /// <summary>The text with its number. What it says of a single thing stands under the same key with ".one".</summary>
    public string Count(int count, int language) => string.Format((count == 1 ? new LocalizedText($"{Key}.one") : this)[language], count);

    public override string ToString() => Key ?? "";
}
