using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Country;

namespace Kestrava.Ui.Tactical;

/// <summary>A unit that can be had for badges or stars.</summary>
public sealed partial class CombatModelUI : Row
{
    public ArmyStaticData Unit { get; private set; } = null!;

    public string UnitName => Unit.armyBaseUnit.unitNameArray[Languages.OfPlayer];

    public string Info => Unit.unitInfoArray[Languages.OfPlayer];

    public Sprite? Picture { get; private set; }

    public int Attack => Unit.armyBaseUnit.attackMax;

    public int Defence => (int)MathF.Round(Unit.armyBaseUnit.defenceMax * 100);

    public int Price => (int)Unit.armyBaseUnit.priceMoney;

    /// <summary>Whether it costs badges or stars.</summary>
    public Sprite Currency { get; private set; } = null!;

    /// <summary>What it costs is there, or it is paid already.</summary>
    [ObservableProperty]
    public partial bool IsAffordable { get; set; }

    /// <summary>Nothing is left to pay.</summary>
    [ObservableProperty]
    public partial bool IsOpened { get; set; }

    public AnimatedButton BuyButton { get; private set; } = null!;

    /// <summary>Explains the unit.</summary>
    public AnimatedButton InfoButton { get; private set; } = null!;

    public void Init(ArmyStaticData unit, string currency, Action<CombatModelUI> buy, BuildingInfoWindow information)
    {
        Unit = unit;
        Currency = new Sprite(SpriteCategory.UI, currency);
        Picture = AllServices.Container.Get<IStaticDataService>().GetImage(SpriteCategory.Unit, unit.imageKey);
        BuyButton = new AnimatedButton(this, () => buy(this));
        InfoButton = new AnimatedButton(this, () => information.ShowInfoAboutUnitInBattle(unit));
    }
}
