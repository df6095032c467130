using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Ai;

/// <summary>The country's politics at home, and what the player hears of them.</summary>
public sealed partial class CountryAI
{
    private static readonly LocalizedText _formOfGovChangedString = new("politics.governmentChanged");
    private static readonly LocalizedText _newLeaderIsString = new("politics.governmentAndLeaderChanged");

    private void LivePoliticalMonth()
    {
        var result = TickGovernmentPoliticalMonth();
        if (!result.HasAnyChange)
            return;

        // Leader and government are part of how the country stands.
        GetOrBuildContext(forceRebuild: true);
        MarkForeignPolicyDirty();
        if (result.hasRegimeChange && _world.Player.IsConcernedBy(CountryIndex))
        {
            _world.Messeges.CreateMassege(
                MessegeType.Info,
                CountryIndex,
                _world.Player.CountryIndex,
                BuildPoliticalChangeNotificationText(result),
                noFromCountryName: true,
                noToCountryName: true);
        }
    }

    private PoliticalTickResult TickGovernmentPoliticalMonth()
    {
        // The economy counts corruption as a loss of income: below 0 for a corrupt country.
        var context = PoliticalContextAdapter.BuildForAI(
            this,
            GetOrBuildContext(),
            _world.Time.Year,
            _world.Time.Month,
            countryEconomy.Stability.Value,
            -countryEconomy.korruptionIncomeKumulativeModificator);
        government.TickPoliticalMonth(context);
        government.TryProcessRegimeChange(context);
        return government.ConsumePoliticalTickResult();
    }

    private string BuildPoliticalChangeNotificationText(in PoliticalTickResult result)
    {
        var language = _world.GameData.gameLanguage;
        return Texts.Fill(
            (result.hasLeaderChange ? _newLeaderIsString : _formOfGovChangedString)[language],
            Texts.Name(countryConfig),
            NameOfGovernment(result.previousGovernmentType),
            NameOfGovernment(result.currentGovernmentType),
            Texts.Name(result.currentLeaderName));

        string NameOfGovernment(GovernmentType type) => _world.StaticData.GetGovernmentConfig(type)!.typeNameArray[language];
    }
}
