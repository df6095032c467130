using Kestrava.Game.Core;
using Kestrava.Game.Lessons;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Lessons;

/// <summary>The lessons in their order: a rising, a battle, a factory, a war and its peace.</summary>
internal sealed partial class NorwayLessons(GameServices services)
{
    private static readonly LocalizedText _thisWay = new("tutorial.thisWay");

    private readonly TutorialConfigData says = services.StaticData.TutorialConfigData;

    public IEnumerable<Lesson> All
    {
        get
        {
            yield return new(1, says.FirstTimeTxt_3, says.audio3) { Begin = LetRebelsRise, Shows = () => Rebels };
            yield return new(2, says.FirstTimeTxt_4, says.audio4) { Points = LeadToRebels, IsDone = () => IsSelected(Tanks) || IsBattleNear };
            yield return new(3, says.FirstTimeTxt_6, says.audio6) { Provide = ProvideTanks, Points = LeadToRebels, IsDone = () => IsBattleNear };
            yield return new(4, says.FirstTimeTxt_6) { Provide = ProvideTanks, Points = LeadToRebels, IsDone = () => IsBattleAsked || IsOnBoard || Rebels is null };
            yield return new(4, says.FirstTimeTxt_7, says.audio7) { Provide = ProvideTanks, Points = LeadToRebels, IsDone = () => IsOnBoard || Rebels is null };

            yield return new(5, says.FirstTimeTxt_8, says.audio8) { Begin = FollowBoard, Points = () => new(OwnUnits), IsDone = () => Board?.SelectedUnit is not null || HasMoved };
            yield return new(6, says.FirstTimeTxt_9, says.audio9) { Points = () => Board?.SelectedUnit is null ? new(OwnUnits, _selectUnit) : new(), IsDone = () => HasMoved };
            yield return new(7, says.FirstTimeTxt_10, says.audio10) { Points = () => new(BoardWindow?.NextTurnButton), IsDone = () => HasTurnEnded };
            yield return new(8, says.FirstTimeTxt_11, says.audio11) { Points = LeadBattle, IsDone = () => IsBattleOver || Target is not null };
            yield return new(8, says.FirstTimeTxt_11_1) { Points = LeadBattle, IsDone = () => IsBattleOver };
            yield return new(8.1f) { Points = () => new(OutcomeWindow is { IsShown: true } outcome ? outcome.ContinueButton : null), IsDone = () => !IsOnBoard };
            yield return new(9, _hasWon ? says.FirstTimeTxt_12 : _defeat, _hasWon ? says.audio12 : "") { Begin = EndRising, Shows = () => Map.Provinces[LessonPlaces.Rising].Centre };

            yield return new(10, says.FirstTimeTxt_13, says.audio13) { Points = LeadToFactory, IsDone = () => IsCapitalOpen || IsFactoryOrdered };
            yield return new(10.1f, says.FirstTimeTxt_14, says.audio14) { Provide = ProvideForFactory, Points = LeadToFactory, IsDone = () => IsMenuOpen || IsFactoryOrdered };
            yield return new(11, says.FirstTimeTxt_15, says.audio15) { Provide = ProvideForFactory, Points = LeadToFactory, IsDone = () => IsMilitaryMenuOpen || IsFactoryOrdered };
            yield return new(12, says.FirstTimeTxt_16, says.audio16) { Provide = ProvideForFactory, Points = LeadToFactory, IsDone = () => IsFactoryOrdered };
            // It takes a day, and he is to see that days pass only while the calendar runs.
            if (!IsFactoryReady)
                yield return new(14, says.FirstTimeTxt_18, says.audio18) { Begin = StopClock, Provide = ProvideForFactory, Points = () => IsFactoryOrdered ? new(ClockButton) : LeadToFactory(), IsDone = () => IsFactoryReady };
            yield return new(15, says.FirstTimeTxt_19, says.audio19) { Begin = CountArmy, Provide = ProvideForCarriers, Points = LeadToCarriers, IsDone = () => IsArmyTabOpen || AreCarriersOrdered };
            yield return new(16, says.FirstTimeTxt_20, says.audio20) { Provide = ProvideForCarriers, Points = LeadToCarriers, IsDone = () => AreCarriersOrdered };
            yield return new(19, says.FirstTimeTxt_21, says.audio21) { Begin = LandFighters, Shows = () => Map.Provinces[LessonPlaces.AirBase].Centre };

            yield return new(20, says.FirstTimeTxt_22, says.audio22) { Begin = ShowDiplomacy, Points = LeadToSweden, IsDone = () => IsAtTheTable || IsAtWar };
            yield return new(23, says.FirstTimeTxt_23, says.audio23) { Points = LeadToSweden, IsDone = () => IsFacingSweden || IsAtWar };
            yield return new(23.2f, says.FirstTimeTxt_24, says.audio24) { Provide = ProvidePowerForWar, Points = LeadToWar, IsDone = () => IsAtWar };
            yield return new(24, says.FirstTimeTxt_25, says.audio25) { Begin = CloseWindows, Shows = () => Map.Provinces[LessonPlaces.Border].Centre };
            yield return new(24.1f, says.FirstTimeTxt_25_1) { Begin = SendCarriers, Points = LeadOverBorder, IsDone = () => IsSelected(Carriers) || IsLandTaken };
            yield return new(25, says.FirstTimeTxt_26, says.audio26) { Points = LeadOverBorder, IsDone = () => IsOverBorder || IsLandTaken };
            yield return new(25.1f, says.FirstTimeTxt_26) { Points = LeadOverBorder, IsDone = () => IsLandTaken };
            // Nobody attacks while the talks are announced.
            yield return new(26, says.FirstTimeTxt_27, says.audio27) { Begin = HoldFire, Shows = () => Map.Provinces[Taken.FirstOrDefault(LessonPlaces.Target)].Centre };
            yield return new(26) { Provide = OfferPeace, Points = () => new(PeaceQuestion?.AcceptButton), IsDone = () => !IsAtWar };

            yield return new(27, says.FirstTimeTxt_28, says.audio28) { Begin = ShowResearch, Points = LeadToResearch, IsDone = () => IsResearchOpen || HasResearched };
            yield return new(28, says.FirstTimeTxt_29, says.audio29) { Points = LeadToResearch, IsDone = () => HasResearched };
            yield return new(29, says.FirstTimeTxt_30, says.audio30) { Begin = CloseWindows };
            yield return new(29) { Begin = AskToStay, IsDone = () => _isAnswered };
        }
    }
}
