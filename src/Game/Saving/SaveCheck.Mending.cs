using System.Collections;
using Kestrava.Engine;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Saving;

// What can be put right without changing the game: the player shall not lose hours for one odd entry.
public sealed partial class SaveCheck
{
    /// <summary>Brings amounts back to what a game can reach, so that sums and prices can be reckoned with again.</summary>
    public static void KeepInBounds(MapData saved) => Bound(saved.playerProgress);

    /// <summary>
    /// Puts right what the running game should never have held: what is out of bounds is brought back, and what tells of
    /// something that does not exist is left out.
    /// </summary>
    public static void Mend(MapData saved, IStaticDataService data)
    {
        KeepInBounds(saved);
        var check = new SaveCheck(saved, data);
        Bound(check._countries);
        Bound(check._provinces);
        (saved.CountryData, saved.ProvinceData) = (PlainJson.Write(check._countries), PlainJson.Write(check._provinces));
        check.DropLostReferences();
    }

    private void DropLostReferences()
    {
        _progress.countriesWithAI.RemoveAll(country => !IsCountry(country));
        foreach (var country in Countries)
            DropLostReferences(country);
        _progress.occupationData.occupationAllProvincesData.RemoveAll(occupation => !IsSound(occupation));
        _progress.diplomacyUltimatumSaveData.activeUltimatums.RemoveAll(ultimatum => !IsSound(ultimatum));
        var organisations = _progress.organizationData.organizations;
        organisations?.RemoveAll(organisation => !IsKnown(organisation.leaderCountryIndex));
        organisations?.ForEach(organisation => organisation.members?.RemoveAll(member => !IsKnown(member.countryIndex)));
    }

    private void DropLostReferences(CountryData country)
    {
        country.countryEconomyData.provincesData.RemoveAll(province => !IsProvince(province.provinceIndex));
        country.diplomaticData.countryReletionDatas.RemoveAll(relation => !IsKnown(relation.countryConfigIndex));
        var tree = country.techTreeData;
        tree.researchTechTimeCoef = Math.Clamp(tree.researchTechTimeCoef, 0, SlowestResearch);
        tree.researchedTechIds.RemoveAll(technology => !IsTechnology(technology));
        tree.researchingTechs.RemoveAll(research => !IsTechnology(research.techId) || !WillEnd(research));
        foreach (var army in ArmiesOf(country))
        {
            army.mapPosition = Vector2Data.Of(army.mapPosition.ToPoint().OnMap());
            army.goal = Vector2Data.Of(army.goal.ToPoint().OnMap());
        }
    }

    /// <summary>The value within all bounds; lists and records are changed in place.</summary>
    private static object Bound(object value) => value switch
    {
        float amount => Math.Clamp(amount, -LargestAmount, LargestAmount),
        int number => Math.Clamp(number, -LargestNumber, LargestNumber),
        string text => text.Length <= LongestText ? text : text[..LongestText],
        Enum => value,
        IList list => BoundEntries(list),
        _ => BoundFields(value),
    };

    private static IList BoundEntries(IList list)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i] is { } entry)
                list[i] = Bound(entry);
        }
        return list;
    }

    private static object BoundFields(object record)
    {
        foreach (var field in _fields.GetOrAdd(record.GetType(), FindFields))
        {
            if (field.GetValue(record) is { } part)
                field.SetValue(record, Bound(part));
        }
        return record;
    }
}
