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
    private const int MostLetters = 11;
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
        var start = 0;
        for (var i = 1; i <= text.Length; i++)
        {
            if (i < text.Length && !EndsBefore(text, i))
                continue;
            AppendWord(marked, text.AsSpan(start, i - start));
            if (i < text.Length && BeginsWord(text, i))
                marked.Append(Part);
            start = i;
        }
        return marked.ToString();
    }

    private static void AppendWord(StringBuilder marked, ReadOnlySpan<char> word)
    {
        // A narrow column may have no room for a long one. Only its end must not stand alone then.
        var firstJoined = word.Length > MostLetters ? word.Length - 3 : 1;
        for (var i = 0; i < word.Length; i++)
        {
            if (i >= firstJoined && (IsEastern(word[i - 1]) || IsEastern(word[i])))
                marked.Append(Join);
            marked.Append(word[i]);
        }
    }

    private static void Mark(TextBlock block)
    {
        if (block.TextWrapping == TextWrapping.NoWrap || block.Text is not { } text)
            return;
        var marked = Mark(text);
        if (marked != text)
            block.SetCurrentValue(TextBlock.TextProperty, marked);
    }

    private static bool EndsBefore(string text, int index) =>
        char.IsWhiteSpace(text[index - 1]) || char.IsWhiteSpace(text[index]) || BeginsWord(text, index);

    /// <summary>Japanese words begin with a sign or a foreign letter and end in syllables, as a rule.</summary>
    private static bool BeginsWord(string text, int index)
    {
        var letter = text[index];
        return text[index - 1] switch
        {
            '、' or '。' or '！' or '？' or '：' or '・' or 'を' => char.IsLetterOrDigit(letter) || IsOpening(letter),
            'に' when text.AsSpan(0, index).EndsWith("ように") => char.IsLetter(letter),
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
