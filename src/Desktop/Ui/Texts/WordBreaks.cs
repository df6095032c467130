using System.Text;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// Lets lines end between words in Korean and Japanese too. Their letters could be parted anywhere otherwise:
/// Korean shall break at its spaces only, Japanese, which has none, after its marks and where a word begins.
/// </summary>
public static class WordBreaks
{
    private const string Join = "\u2060";

    // An allowed break only counts if something stands behind it in the same piece of text.
    private const string Part = "\u200b" + Join;

    /// <summary>Takes care of every text that may have several lines.</summary>
    public static void Register()
    {
        TextBlock.TextProperty.Changed.AddClassHandler<TextBlock>((block, _) => Mark(block));
        TextBlock.TextWrappingProperty.Changed.AddClassHandler<TextBlock>((block, _) => Mark(block));
    }

    /// <summary>The text with invisible signs that forbid and allow breaks. Texts in other scripts stay as they are.</summary>
    public static string Mark(string text)
    {
        if (!text.Any(IsEastern) || text.Contains(Join, StringComparison.Ordinal))
            return text;
        var marked = new StringBuilder(text.Length * 2);
        for (var i = 0; i < text.Length; i++)
            marked.Append(SignBefore(text, i)).Append(text[i]);
        return marked.ToString();
    }

    private static void Mark(TextBlock block)
    {
        if (block.TextWrapping == TextWrapping.NoWrap || block.Text is not { } text)
            return;
        var marked = Mark(text);
        if (marked != text)
            block.SetCurrentValue(TextBlock.TextProperty, marked);
    }

    private static string SignBefore(string text, int index)
    {
        if (index == 0 || char.IsWhiteSpace(text[index - 1]) || char.IsWhiteSpace(text[index]))
            return "";
        if (!IsEastern(text[index - 1]) && !IsEastern(text[index]))
            return "";
        return BeginsWord(text, index) ? Part : Join;
    }

    /// <summary>Japanese words begin with a sign or a foreign letter and end in syllables, as a rule.</summary>
    private static bool BeginsWord(string text, int index)
    {
        var letter = text[index];
        return text[index - 1] switch
        {
            '、' or '。' or '！' or '？' or '：' or '・' => char.IsLetterOrDigit(letter) || IsOpening(letter),
            'を' => true,
            'お' or 'ご' => false,
            'が' when index > 1 && text[index - 2] == '我' => false,
            '」' or '）' or (>= 'ぁ' and <= 'ん') => IsOpening(letter) || IsHead(letter) || IsPolite(text, index),
            _ => IsOpening(letter),
        };
    }

    private static bool IsPolite(string text, int index) => text[index] is 'お' or 'ご' && index + 1 < text.Length && IsHead(text[index + 1]);

    private static bool IsHead(char letter) => letter is >= '一' and <= '鿿' or >= 'ァ' and <= 'ヺ' || char.IsAsciiLetterOrDigit(letter);

    private static bool IsOpening(char letter) => letter is '「' or '（';

    /// <summary>Japanese and Korean letters and the wide marks between them.</summary>
    private static bool IsEastern(char letter) => letter is >= '\u3000' and <= '鿿' or >= '가' and <= '힣' or >= '\uff00' and <= '\uffef';
}
