/*
 * Checks that each picture key in the data leads to a sprite in the shipped atlases. Check takes
 * keys from two sources: Sprite values that RecordWalker finds anywhere in the data, and plain
 * string keys, which it gathers by hand with the help of Flags and Portraits. Both end in the
 * private Require, which looks up category and key and reports a miss.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>Every picture that the data name is drawn.</summary>
internal static class PictureRules
{
    public static void Check(StaticDataService data, DataReport report)
    {
        report.Count("pictures", SpriteAtlas.Shipped.Values.Sum(atlas => atlas.Sprites.Count()));
        Require(report, SpriteCategory.UI, StaticDataService.FallbackKey, "The picture that stands in for others");
        // The walk covers fields of type Sprite alone. A new field that holds a picture key as a
        // string needs its own lines below.
        foreach (var (place, sprite) in RecordWalker.Find<Sprite>(data))
            Require(report, sprite.Category, sprite.Key, place);

        foreach (var unit in data.AllStaticArmyDictionary.Values)
            Require(report, SpriteCategory.Unit, unit.imageKey, $"Unit {unit.armyUnit}");
        // An influence step without a record yields a null key and is reported as a missing
        // picture.
        foreach (var step in Enum.GetValues<DiplomaticInfluenceStatus>())
            Require(report, SpriteCategory.UI, data.GetCountryInfluenceStatus(step)?.imageId, $"Influence {step}");
        // OfType drops the nulls of traits without a record; PersonRules reports those.
        foreach (var trait in Enum.GetValues<LeaderTraitType>().Select(data.GetLeaderTrait).OfType<LeaderTraitData>())
            Require(report, trait.spriteCategory, trait.imageId, $"Trait {trait.leaderTraitType}");
        // A flag shared by several periods gives one finding instead of one for each use.
        foreach (var flag in Flags(data).Distinct())
            Require(report, SpriteCategory.Flag, flag, "A country or rebel movement");
        foreach (var portrait in Portraits(data).Distinct())
            Require(report, SpriteCategory.Person, portrait, "A politician or culture");
    }

    private static IEnumerable<string> Flags(StaticDataService data) =>
        Enum.GetValues<PeriodType>()
            .SelectMany(period => data.GetPeriod(period)!.allCountriesConfigs)
            .Select(country => country.FlagKey)
            .Concat(data.CountryRebelConfigs.FlagRebelKeyList)
            .Append(data.CountryRebelConfigs.FlagKey);

    private static IEnumerable<string> Portraits(StaticDataService data) =>
        data.PersonStaticData.cultureWidePools
            .SelectMany(pool => pool.politicianImageIds.Concat(pool.militaryImageIds).Concat(pool.womenImageIds).Concat(pool.womenInUniformImageIds))
            .Concat(data.PoliticPersonsList.Select(person => person.idImage))
            .Append(data.PersonStaticData.defaultPortraitImageId);

    /// <summary>
    /// A null key, a category without an atlas and a key that the atlas lacks all end in the same
    /// finding.
    /// </summary>
    private static void Require(DataReport report, SpriteCategory category, string? key, string place) =>
        report.Require(
            key is not null && SpriteAtlas.Shipped.GetValueOrDefault(category)?.Find(key) is not null,
            $"{place}: there is no picture {category}/{key}.");
}
