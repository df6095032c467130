using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Tactical;

/// <summary>How many battles the player has fought, and the honours that they bring.</summary>
public sealed partial class CardWindow : WindowBase
{
    public CardWindow() : base(WindowId.Card) => Cards = new RowList<CardSlotUI>(this);

    /// <summary>With so many battles the bar is full.</summary>
    public float MaxBattleCount => 500;

    [ObservableProperty]
    public partial float BattlesPlayed { get; private set; }

    public RowList<CardSlotUI> Cards { get; }

    public override void Open()
    {
        base.Open();
        BattlesPlayed = Services.GameData.battlePlayed.Value;
        Cards.Fill(Services.StaticData.CardConfigList, (slot, card) => slot.Init(card, BattlesPlayed));
    }
}

/// <summary>An honour and the battles that it takes.</summary>
public sealed class CardSlotUI : Row
{
    private CardConfig _card = null!;

    public Sprite? CardImage => _card.cardImage;

    public string CardName => _card.cardName[Languages.OfPlayer];

    public string Description => _card.cardDescription[Languages.OfPlayer];

    public int BattleLevel => _card.battleLevel;

    public bool IsEarned { get; private set; }

    public void Init(CardConfig card, float battlesPlayed) => (_card, IsEarned) = (card, battlesPlayed >= card.battleLevel);
}
