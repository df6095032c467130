using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>The state of the player's country in figures: people, forces and the month's budget. They are those of the moment of opening.</summary>
public sealed partial class PlayerCountryInfoWindow : Component
{
    private const string FirstTimeCountryInfo = "FTCountryInfo";
    private const float ExperiencedPlayer = 200;

    private static readonly LocalizedText _uraniumDescription = new("country.uraniumHint");

    public PlayerCountryInfoWindow()
    {
        DefenceSpendHint = HintButton.Create(this, new LocalizedText("country.armyUpkeepHint"), 3);
        BuildingSpendHint = HintButton.Create(this, new LocalizedText("country.buildingUpkeepHint"), 3);
        InflationHint = HintButton.Create(this, new LocalizedText("country.inflationHint"), 4);
        ArmyStrengthHint = HintButton.Create(this, new LocalizedText("country.armyStrengthHint"), 4);
        TacticalWarheadHint = HintButton.Create(this, new LocalizedText("country.tacticalWarheadsHint"), 4);
        IntercontinentalWarheadHint = HintButton.Create(this, new LocalizedText("country.intercontinentalWarheadsHint"), 4);
        UraniumHint = new AnimatedButton(this, () => UIPopupController.ShowSmallPopUp(PopUpMessage.Info(_uraniumDescription[Languages.OfPlayer])));
    }

    [ObservableProperty]
    public partial PeopleFigures? People { get; private set; }

    [ObservableProperty]
    public partial ForcesFigures? Forces { get; private set; }

    [ObservableProperty]
    public partial BudgetFigures? Budget { get; private set; }

    public AnimatedButton DefenceSpendHint { get; }

    public AnimatedButton BuildingSpendHint { get; }

    public AnimatedButton InflationHint { get; }

    public AnimatedButton ArmyStrengthHint { get; }

    public AnimatedButton UraniumHint { get; }

    public AnimatedButton TacticalWarheadHint { get; }

    public AnimatedButton IntercontinentalWarheadHint { get; }

    public void Open(MapGameController country)
    {
        var calculator = AllServices.Container.Get<IResourceCalculator>();
        var staticData = AllServices.Container.Get<IStaticDataService>();
        People = PeopleFigures.Of(country, calculator, staticData);
        Forces = ForcesFigures.Of(country, calculator);
        Budget = BudgetFigures.Of(country, calculator);
        Advisor.HintOnce(FirstTimeCountryInfo, staticData.TutorialConfigData.HintTxtUI_20, this, ExperiencedPlayer);
        Owner.SetActive(true);
    }
}
