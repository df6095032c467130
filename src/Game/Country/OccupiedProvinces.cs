using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Country;

/// <summary>The provinces of others that a country's armies hold.</summary>
public sealed class OccupiedProvinces(ICountry occupier)
{
    // The colours that tell rebel movements apart are glaring, and no movement meets another.
    private static readonly Rgba32 _heldByRebels = new(0x7A, 0x3E, 0x68);

    private readonly List<OccupationProvinceData> _entries = [];

    public IReadOnlyList<OccupationProvinceData> Entries => _entries;

    /// <summary>An army has taken the province, from its owner or from another occupier.</summary>
    public void Take(Province province, GameWorld world)
    {
        if (province.ProvinceOccupation is { isOccupied: true } occupation)
        {
            if (occupation.occupaitedByCountryIndex == occupier.CountryIndex)
                return;
            world.Countries.GetCountry(occupation.occupaitedByCountryIndex)?.occupiedProvinces.Forget(province.Index);
        }
        Note(province);
        province.ProvinceOccupation.Occupated(occupier.CountryIndex);
        Colour(province, world);
    }

    /// <summary>A saved game tells that the province was held already.</summary>
    public void Restore(Province province, GameWorld world)
    {
        Note(province);
        province.ProvinceOccupation.Restore(occupier.CountryIndex);
        Colour(province, world);
    }

    /// <summary>The province is its owner's again.</summary>
    public void GiveUp(Province province, GameWorld world)
    {
        Forget(province.Index);
        province.ProvinceOccupation.UnOccupation();
        world.Map.UncolourProvince(province.Index);
    }

    /// <summary>Gives a country back what is held of it.</summary>
    public void GiveBack(int countryIndex, GameWorld world)
    {
        foreach (var entry in _entries.FindAll(entry => entry.occupatedCountryIndex == countryIndex))
            GiveUp(world.Map.Provinces[entry.provinceIndex], world);
    }

    /// <summary>Gives back all: the country is no more.</summary>
    public void GiveBackAll(GameWorld world)
    {
        foreach (var entry in _entries.ToList())
            GiveUp(world.Map.Provinces[entry.provinceIndex], world);
    }

    /// <summary>The province has come to another country, which is an enemy as well.</summary>
    public void ChangeOwner(Province province)
    {
        Forget(province.Index);
        Note(province);
    }

    public void ColourAll(GameWorld world)
    {
        foreach (var entry in _entries)
            Colour(world.Map.Provinces[entry.provinceIndex], world);
    }

    private void Note(Province province) =>
        _entries.Add(new OccupationProvinceData { provinceIndex = province.Index, occupatedCountryIndex = province.countryIndex });

    private void Forget(int provinceIndex) => _entries.RemoveAll(entry => entry.provinceIndex == provinceIndex);

    private void Colour(Province province, GameWorld world)
    {
        var colour = world.GameSettings.GetCountryColorOccutatedByIndex(occupier.CountryIndex);
        if (occupier.isRebel)
            colour = _heldByRebels with { a = colour.a };
        world.Map.ColourProvince(province.Index, new ProvinceSurface(colour, world.StaticData.CountryRebelConfigs.OccupatedTexture?.Key, OnlyMainRegion: true));
    }
}
