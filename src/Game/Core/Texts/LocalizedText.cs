namespace Kestrava.Game.Core;

/// <summary>
/// A text that the player reads, known by its key. <c>text[language]</c> gives it in the language of that number.
/// </summary>
public readonly record struct LocalizedText(string Key)
{
    public string this[int language] => string.IsNullOrEmpty(Key) ? "" : Texts.Find(Key, language);

    public override string ToString() => Key ?? "";
}
