using Kestrava.Game.Core;
using Kestrava.Game.Lessons;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Lessons;

/// <summary>The lessons in their order: a rising, a battle, a factory, a war and its peace.</summary>
internal sealed partial class NorwayLessons(GameServices services)
{
    private static readonly LocalizedText _thisWay = new("tutorial.thisWay");

    private readonly TutorialConfigData _says = services.StaticData.TutorialConfigData;

    public IEnumerable<Lesson> All
    {
        get
        {
            yield return new(1, _says.FirstTimeTxt_3, _says.audio3) { Begin = LetRebelsRise, Shows = () => Rebels };
            yield return new(2, _says.FirstTimeTxt_4, _says.audio4) { Points = LeadToRebels, IsDone = () => IsSelected(Tanks) || IsBattleNear };
            yield return new(3, _says.FirstTimeTxt_6, _says.audio6) { Provide = ProvideTanks, Points = LeadToRebels, IsDone = () => IsBattleNear };
            yield return new(4, _says.FirstTimeTxt_6) { Provide = ProvideTanks, Points = LeadToRebels, IsDone = () => IsBattleAsked || IsOnBoard || Rebels is null };
            yield return new(4, _says.FirstTimeTxt_7, _says.audio7) { Provide = ProvideTanks, Points = LeadToRebels, IsDone = () => IsOnBoard || Rebels is null };

            yield return new(5, _says.FirstTimeTxt_8, _says.audio8) { Begin = FollowBoard, Points = () => new(OwnUnits), IsDone = () => Board?.SelectedUnit is not null || HasMoved };
            yield return new(6, _says.FirstTimeTxt_9, _says.audio9) { Points = () => Board?.SelectedUnit is null ? new(OwnUnits, _selectUnit) : new(), IsDone = () => HasMoved };
            yield return new(7, _says.FirstTimeTxt_10, _says.audio10) { Points = () => new(BoardWindow?.NextTurnButton), IsDone = () => HasTurnEnded };
            yield return new(8, _says.FirstTimeTxt_11, _says.audio11) { Points = LeadBattle, IsDone = () => IsBattleOver || Target is not null };
            yield return new(8, _says.FirstTimeTxt_11_1) { Points = LeadBattle, IsDone = () => IsBattleOver };
            yield return new(8.1f) { Points = () => new(OutcomeWindow is { IsShown: true } outcome ? outcome.ContinueButton : null), IsDone = () => !IsOnBoard };
            yield return new(9, _hasWon ? _says.FirstTimeTxt_12 : _defeat, _hasWon ? _says.audio12 : "") { Begin = EndRising, Shows = () => Map.Provinces[LessonPlaces.Rising].Centre };

            yield return new(10, _says.FirstTimeTxt_13, _says.audio13) { Points = LeadToFactory, IsDone = () => IsCapitalOpen || IsFactoryOrdered };
            yield return new(10.1f, _says.FirstTimeTxt_14, _says.audio14) { Provide = ProvideForFactory, Points = LeadToFactory, IsDone = () => IsMenuOpen || IsFactoryOrdered };
            yield return new(11, _says.FirstTimeTxt_15, _says.audio15) { Provide = ProvideForFactory, Points = LeadToFactory, IsDone = () => IsMilitaryMenuOpen || IsFactoryOrdered };
            yield return new(12, _says.FirstTimeTxt_16, _says.audio16) { Provide = ProvideForFactory, Points = LeadToFactory, IsDone = () => IsFactoryOrdered };
            // It takes a day, and he is to see that days pass only while the calendar runs.
            if (!IsFactoryReady)
                yield return new(14, _says.FirstTimeTxt_18, _says.audio18) { Begin = StopClock, Provide = ProvideForFactory, Points = LeadToReadyFactory, IsDone = () => IsFactoryReady };
            yield return new(15, _says.FirstTimeTxt_19, _says.audio19) { Begin = CountArmy, Provide = ProvideForCarriers, Points = LeadToCarriers, IsDone = () => IsArmyTabOpen || AreCarriersOrdered };
            yield return new(16, _says.FirstTimeTxt_20, _says.audio20) { Provide = ProvideForCarriers, Points = LeadToCarriers, IsDone = () => AreCarriersOrdered };
            yield return new(19, _says.FirstTimeTxt_21, _says.audio21) { Begin = LandFighters, Shows = () => Map.Provinces[LessonPlaces.AirBase].Centre };

            yield return new(20, _says.FirstTimeTxt_22, _says.audio22) { Begin = ShowDiplomacy, Points = LeadToSweden, IsDone = () => IsAtTheTable || IsAtWar };
            yield return new(23, _says.FirstTimeTxt_23, _says.audio23) { Points = LeadToSweden, IsDone = () => IsFacingSweden || IsAtWar };
            yield return new(23.2f, _says.FirstTimeTxt_24, _says.audio24) { Provide = ProvidePowerForWar, Points = LeadToWar, IsDone = () => IsAtWar };
            yield return new(24, _says.FirstTimeTxt_25, _says.audio25) { Begin = CloseWindows, Shows = () => Map.Provinces[LessonPlaces.Border].Centre };
            yield return new(24.1f, _says.FirstTimeTxt_25_1) { Begin = SendCarriers, Points = LeadOverBorder, IsDone = () => IsSelected(Carriers) || IsLandTaken };
            yield return new(25, _says.FirstTimeTxt_26, _says.audio26) { Points = LeadOverBorder, IsDone = () => IsOverBorder || IsLandTaken };
            yield return new(25.1f, _says.FirstTimeTxt_26) { Points = LeadOverBorder, IsDone = () => IsLandTaken };
            // Nobody attacks while the talks are announced.
            yield return new(26, _says.FirstTimeTxt_27, _says.audio27) { Begin = HoldFire, Shows = () => Map.Provinces[Taken.FirstOrDefault(LessonPlaces.Target)].Centre };
            yield return new(26) { Provide = OfferPeace, Points = () => new(PeaceQuestion?.AcceptButton), IsDone = () => !IsAtWar };

            yield return new(27, _says.FirstTimeTxt_28, _says.audio28) { Begin = ShowResearch, Points = LeadToResearch, IsDone = () => IsResearchOpen || HasResearched };
            yield return new(28, _says.FirstTimeTxt_29, _says.audio29) { Points = LeadToResearch, IsDone = () => HasResearched };
            yield return new(29, _says.FirstTimeTxt_30, _says.audio30) { Begin = CloseWindows };
            yield return new(29) { Begin = AskToStay, IsDone = () => _isAnswered };
        }
    }
}
