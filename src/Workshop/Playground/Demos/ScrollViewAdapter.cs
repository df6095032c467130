using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Speech;

namespace Kestrava.Workshop.Playground;

/// <summary>A list that is made anew, as long as somebody asks for it, after a second as if it had to be fetched.</summary>
public sealed partial class ScrollViewAdapter : Component
{
    private const float SecondsToFetch = 1;

    public ScrollViewAdapter()
    {
        UpdateButton = new AnimatedButton(this, UpdateItems);
        Content = new RowList<ScrollItem>(this);
    }

    /// <summary>How many items are wanted, as it was typed.</summary>
    [ObservableProperty]
    public partial string CountText { get; set; } = "5";

    public AnimatedButton UpdateButton { get; }

    public RowList<ScrollItem> Content { get; }

    /// <summary>Whatever is no number, or below 0, gives an empty list.</summary>
    public void UpdateItems()
    {
        _ = int.TryParse(CountText, out var count);
        StartRoutine(Fetch(Math.Max(0, count)));
    }

    private IEnumerator<Wait> Fetch(int count)
    {
        yield return Wait.Seconds(SecondsToFetch);
        Content.Fill(Enumerable.Range(0, count), (row, number) => row.Init($"Item {number}", $"Button {number}"));
    }
}

public sealed class ScrollItem : Row
{
    public string TitleText { get; private set; } = "";

    public string ButtonText { get; private set; } = "";

    public AnimatedButton? ClickButton { get; private set; }

    public void Init(string title, string buttonText)
    {
        (TitleText, ButtonText) = (title, buttonText);
        ClickButton = new AnimatedButton(this, () => Log.Info($"{title} is clicked!"));
    }
}
