using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>A unit that can be ordered, at home or from abroad. What does not go now is sunken, and says why when it is pressed.</summary>
public sealed partial class ArmyMenuSlotUI : Row
{
    private static readonly LocalizedText _relationsMustBeAbove70String = new("recruiting.needsRelation");

    public Province Province { get; private set; } = null!;

    public ArmyStaticData Unit { get; private set; } = null!;

    /// <summary>The country that sells it; nothing for what we make ourselves.</summary>
    public CountryAI? Seller { get; private set; }

    private static Army Forces => WorldMap.Current!.Game!.Player.army;

    public string UnitName => Unit.armyBaseUnit.unitNameArray[Languages.OfPlayer];

    public Sprite? Picture { get; private set; }

    public Sprite? Flag { get; private set; }

    public int Relation { get; private set; }

    public int Attack => UnitFigures.AttackOf(Unit.armyBaseUnit, Forces);

    public int Defence => UnitFigures.DefenceOf(Unit.armyBaseUnit, Forces);

    /// <summary>Until it stands on the map.</summary>
    public int Days => Unit.armyBaseUnit.dayBuild;

    /// <summary>How far it fires: on the map, or for troops in fields of a battle. Empty for what carries no weapons.</summary>
    public string Range => UnitFigures.IsForBoard(Unit.armyBaseUnit) ? $"{Unit.armyBaseUnit.attackRange}" : UnitFigures.WriteRangeOnMap(Unit.armyBaseUnit);

    /// <summary>What it takes, the recruit included.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<ResourceSlotUI> Prices { get; private set; } = [];

    [ObservableProperty]
    public partial bool AbleToBuy { get; private set; }

    public AnimatedButton BuildButton { get; private set; } = null!;

    public AnimatedButton InfoButton { get; private set; } = null!;

    /// <summary>Tells from which relation on a country sells.</summary>
    public AnimatedButton RelationHint { get; private set; } = null!;

    public void Init(ArmyMenu menu, Province province, ArmyStaticData unit, CountryAI? seller)
    {
        (Province, Unit, Seller) = (province, unit, seller);
        var staticData = AllServices.Container.Get<IStaticDataService>();
        Picture = staticData.GetImage(SpriteCategory.Unit, unit.imageKey);
        Flag = seller is null ? null : staticData.GetImage(SpriteCategory.Flag, seller.countryConfig.FlagKey);
        Relation = seller is null ? 0 : WorldMap.Current!.Game!.Player.diplomaticReletions.GetCountryRelationIndex(seller.CountryIndex);
        BuildButton = new AnimatedButton(this, () => menu.Build(this));
        InfoButton = new AnimatedButton(this, () => menu.ShowInfo(this));
        RelationHint = HintButton.Create(this, _relationsMustBeAbove70String);
        RelationHint.IsVisible = seller is not null;
        Refresh();
    }

    /// <summary>Each order changes what else can be paid.</summary>
    public void Refresh()
    {
        var player = WorldMap.Current!.Game!.Player;
        var permission = player.UnitOrders.CanCreateUnit(Province, Unit, Seller);
        AbleToBuy = permission.IsGiven;
        Prices = PriceOf(permission);
    }

    /// <summary>Every unit takes a recruit, too.</summary>
    internal static IReadOnlyList<ResourceSlotUI> PriceOf(Permission permission) =>
    [
        .. ResourceSlotUI.PriceOf(permission),
        ResourceSlotUI.Of(ResourceType.Recruit, 1) with { IsShort = WorldMap.Current!.Game!.Player.countryEconomy.Recruit.Value < 1 },
    ];
}
