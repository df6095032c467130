using Kestrava.Game.Core;

namespace Kestrava.Game.Speech;

/// <summary>A question that is answered by yes and no, or by words of its own.</summary>
public sealed class BtnTextPopUp : MessagePopUp
{
    protected override IReadOnlyList<PressStep> Press => PressStep.Spring;

    protected override LocalizedText DefaultAcceptLabel { get; } = new("popup.yes");

    protected override LocalizedText DefaultDeclineLabel { get; } = new("popup.no");
}
