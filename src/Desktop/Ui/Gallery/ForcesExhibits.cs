using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;
using static Kestrava.Desktop.Ui.Gallery.SampleGame;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>An army of the player that has seen some war.</summary>
internal static class ForcesExhibits
{
    private const int Units = 13;

    /// <summary>Its window, while it is weakened and larger than its general can lead.</summary>
    public static void ShowArmy()
    {
        var army = CallUp();
        Open(WindowId.ItemAction);
        Find<ItemActionWindow>().ShowArmyInfo(army);
    }

    /// <summary>Its units alone.</summary>
    public static void ShowArmyInfo()
    {
        var army = CallUp();
        var factory = (UIFactory)Services.UIFactory;
        factory.Create<ArmyInfoWindow>(factory.windowsGameHolder!).ShowArmyInfo(army);
    }

    public static void ShowVictory()
    {
        var army = CallUp();
        UIPopupController.ShowBattleFinishPopUp(new LocalizedText("battle.win")[Languages.OfPlayer], 300, army);
    }

    private static ArmyBase CallUp()
    {
        StartGame();
        Services.GameData.xP.Value = 1000;
        var army = Services.GameFactory.DropArmy(
            Player, Services.StaticData.GetUnitConfigByType(ArmyUnit.Leopard2A7)!, Player.provinces[0].Centre, isNew: false);
        army.MergeArmies(Enumerable.Repeat(army.armyBaseUnits[0], Units - 1));
        foreach (var unit in army.armyBaseUnits)
            unit.unitNumber *= 0.7f;
        army.armyExperience = 2.4f;
        var face = Services.StaticData.GeneratePersonIdentity(Player.countryConfig, MinistryType.DefenceMinistry);
        army.AssignGeneral(new General { name = face.fullName, idImage = face.imageId, experience = 1.7f });
        return army;
    }
}
