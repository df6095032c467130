using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>Whether a foreign army holds the province, and whose.</summary>
public sealed class ProvinceOccupation(Province province)
{
    private const float StabilityLoss = 10;
    private const float StabilityGain = 5;

    private static readonly LocalizedText _lostString = new("province.occupied");

    public bool isOccupied { get; private set; }

    /// <summary>-1 once the province is free again.</summary>
    public int occupaitedByCountryIndex { get; private set; }

    public void Occupated(int occupatedByCountryIndex)
    {
        occupaitedByCountryIndex = occupatedByCountryIndex;
        isOccupied = true;
        province.ChangeStability(StabilityLoss, false);
        province.ChackBuildingsAndDestroy();
        TellPlayer();
    }

    /// <summary>The province was held already when the game was saved.</summary>
    public void Restore(int occupatedByCountryIndex) => (isOccupied, occupaitedByCountryIndex) = (true, occupatedByCountryIndex);

    public void UnOccupation()
    {
        isOccupied = false;
        occupaitedByCountryIndex = -1;
        province.ChangeStability(StabilityGain, true);
    }

    /// <summary>Nobody loses land without hearing of it. Rebels make news of their own.</summary>
    private void TellPlayer()
    {
        if (province.Game is not { } game || occupaitedByCountryIndex <= 0 || !game.Countries.IsPlayerCountry(province.countryIndex))
            return;
        // The log puts the occupier's name in.
        var news = string.Format(_lostString[game.GameData.gameLanguage], "{0}", Texts.Name(province.name));
        game.Messeges.CreateMassege(MessegeType.Battle, occupaitedByCountryIndex, province.countryIndex, news);
    }
}
