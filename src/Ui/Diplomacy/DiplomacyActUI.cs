using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Diplomacy;

/// <summary>Something that can be done to the other country.</summary>
public sealed class DiplomacyActUI : Row
{
    public string Title { get; private set; } = "";

    public Sprite? Picture { get; private set; }

    /// <summary>There is no way back from it.</summary>
    public bool IsDanger { get; private set; }

    /// <summary>It does not go now, and says why when it is pressed.</summary>
    public bool IsSunken { get; private set; }

    public AnimatedButton? Button { get; private set; }

    /// <summary>Explains the act at length; hidden where the title says enough.</summary>
    public AnimatedButton? HelpButton { get; private set; }

    private const float SecondsToRead = 5;

    public void Init(DiplomacyAct act)
    {
        Title = act.Title;
        Picture = act.Picture;
        IsDanger = act.IsDanger;
        IsSunken = act.IsSunken;
        Button = new AnimatedButton(this, act.Do);
        HelpButton = HintButton.Create(this, act.Help, SecondsToRead);
        HelpButton.IsVisible = act.Help != default;
    }
}

public sealed record DiplomacyAct(string Title, Sprite? Picture, Action Do, bool IsDanger = false)
{
    public LocalizedText Help { get; init; }

    public bool IsSunken { get; init; }
}
