using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Store;

/// <summary>The parts of a store's page, from its top down.</summary>
public enum StoreSection
{
    Packs,
    Gold,
    Units,
    Money,
    Politicians,
}

/// <summary>Leads to a part of the page, and is lit while that is read.</summary>
public sealed class StoreTab(StoreSection section, LocalizedText title, AnimatedButton button) : PictureOption(null, title, button)
{
    public StoreSection Section { get; } = section;
}
