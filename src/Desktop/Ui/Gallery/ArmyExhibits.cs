using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using static Kestrava.Desktop.Ui.Gallery.SampleGame;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>Armies on the map, at war and from every distance.</summary>
internal static class ArmyExhibits
{
    private const string France = "fr";
    private const string Spain = "es";

    // Far too slow to get anywhere while a picture is taken.
    private const float Crawl = 10_000;

    public static void ShowFront()
    {
        ShowWar().FlyTo(MapPoint.FromDegrees(0.35, 42.45), 0, 0.045f);
        var chosen = Own(0.98, 41.75, "Leopard2A7", 14, 0.92f, ArmySign.Marches);
        chosen.Look = chosen.Look with { IsSelected = true, HasGeneral = true, Duration = Say("army.days", "6") };
        chosen.AddCircle(CircleKind.Selection, 50);
        Send(chosen, -0.3, 41.3);
        var occupier = Own(-2.15, 43.1, "Infantry2025", 6, 0.55f, ArmySign.Occupies, 0.7f);
        occupier.Look = occupier.Look with { Duration = Say("army.days", "2") };
        Own(0.25, 44.55, "PZH2000", 8);
        Send(Own(1.3, 43.55, "M2Bradly", 9, 0.8f, ArmySign.Marches), 0.75, 42.5);
        Own(2.26, 44.18, "Infantry2025", 5, 0.25f, ArmySign.Flees);
        Own(3, 43, "Leopard2A7", 11, 0.85f);
        Own(5.35, 44.75, "M270", 4, 1, ArmySign.IsBuilt, 0.35f);
        Own(4.06, 43.98, "Infantry2025", 10);
        Send(Own(-3, 44.25, "ArleighBurke", 4, 0.9f, ArmySign.Marches, ground: TerrainCapability.OnlyWater), -4.8, 44);
        Send(Own(4.4, 42.6, "F16", 6, 1, ArmySign.Marches, ground: TerrainCapability.Any), 2.5, 42.15);
        Enemy(-0.75, 43.4, "Leopard1", 10, 0.75f, ArmySign.Occupies, 0.4f);
        Enemy(-3.7, 42.9, "M113", 7, 0.9f, ArmySign.Marches);
        Enemy(-2.6, 41.75, "Infantry1990", 8);
        Enemy(-0.45, 42, "Infantry2025", 12, 0.8f);
        Enemy(-0.75, 40.6, "M40", 5);
        Enemy(-3.75, 40.5, "Leopard1", 9);
        Enemy(5.6, 41.3, "OHPerry", 3, 0.7f, ground: TerrainCapability.OnlyWater);
        var fighter = Own(1.95, 41.95, "Leopard2A7", 12, 0.8f);
        Fight(fighter, Enemy(2.4, 41.95, "Infantry2025", 9, 0.6f));
        fighter.Look = fighter.Look with { IsFiring = true };
    }

    public static void ShowClose()
    {
        Exhibits.ShowMap().FlyTo(MapPoint.FromDegrees(5.85, 43.72), 0, 0.0165f);
        var chosen = Own(6.15, 44.05, "Leopard2A7", 14, 0.92f, ArmySign.Marches);
        chosen.Look = chosen.Look with { IsSelected = true, HasGeneral = true, Duration = Say("army.days", "3") };
        chosen.AddCircle(CircleKind.Selection, 50);
        Send(chosen, 7.55, 44.42);
        Own(4.15, 43.98, "Infantry2025", 9, 0.55f);
        Own(7.12, 43.98, "PZH2000", 6, 1, ArmySign.IsBuilt, 0.6f);
        Own(5.08, 43.885, "F16", 8, ground: TerrainCapability.Any);
        Own(5.72, 42.83, "ArleighBurke", 5, 0.9f, ground: TerrainCapability.OnlyWater);
        Enemy(7.75, 42.93, "OHPerry", 3, 0.7f, ArmySign.Marches, ground: TerrainCapability.OnlyWater);
        // Several at one place.
        foreach (var (unit, count) in new[] { ("Leopard2A7", 12), ("M270", 3), ("Infantry2025", 11) })
            Own(3.6, 43.45, unit, count);
    }

    public static void ShowSea()
    {
        var map = ShowWar();
        map.FlyTo(MapPoint.FromDegrees(4.3, 41.35), 0, 0.05f);
        var carrier = Own(4.6, 40.62, "GFord", 6, 0.95f, ArmySign.Marches, ground: TerrainCapability.OnlyWater);
        carrier.Look = carrier.Look with { IsSelected = true, HasGeneral = true };
        carrier.AddCircle(CircleKind.StrikeRange, 300);
        carrier.AddCircle(CircleKind.LandingRange, 100);
        carrier.AddCircle(CircleKind.Selection, 50);
        Own(5.6, 41.55, "ArleighBurke", 5, 0.8f, ground: TerrainCapability.OnlyWater);
        Send(Own(7.4, 42.75, "LCS1Freedom", 3, 1, ArmySign.Marches, ground: TerrainCapability.OnlyWater), 4, 42.6);
        Own(5.3, 43.8, "Pershing", 3, 1, ArmySign.Fights);
        Own(0.98, 43.31, "Leopard2A7", 11, 0.85f);
        Own(9.1, 42.2, "Infantry2025", 4);
        Own(0.95, 41.6, "Leopard2A7", 14, 0.8f);
        var bombers = Own(3.6, 41.2, "F35", 3, 1, ArmySign.Fights, ground: TerrainCapability.Any);
        bombers.Look = bombers.Look with { Target = Enemy(2.25, 41.95, "Leopard1", 9, 0.6f) };
        Send(bombers, 2.25, 41.95);
        Enemy(1.75, 40.3, "OHPerry", 4, 0.7f, ground: TerrainCapability.OnlyWater);
        Enemy(2.6, 38.75, "Pr1135", 5, 1, ArmySign.Marches, ground: TerrainCapability.OnlyWater);
        Enemy(3.05, 39.68, "Infantry2025", 7, 0.9f);
        var aim = Enemy(-0.75, 39.5, "Infantry1990", 6);
        map.LaunchMissile(MapPoint.FromDegrees(5.3, 43.8), aim.Position, 3.2f, new Sprite(SpriteCategory.UI, "projectile_srbm_missile_map"));
    }

    /// <summary>Hundreds of armies of many countries, seen from far away. Wherever enemies are neighbours, they fight.</summary>
    public static void ShowWorldWar()
    {
        var map = Exhibits.ShowMap();
        map.FlyTo(MapPoint.FromDegrees(26, 34), 0, 0.36f);
        var flags = DataFiles.Read<List<CountryConfig>>("countries/2025.json").ToDictionary(country => country.CountryIndex, country => country.FlagKey);
        var chance = new RandomSource(1);
        var armies = new Dictionary<int, SampleArmy>();
        foreach (var province in map.Provinces.Skip(1))
        {
            if (province.countryIndex == 0 || !chance.Chance(0.12f))
                continue;
            var army = armies[province.Index] = SampleArmy.Place(province.Centre, flags[province.countryIndex], "T72", chance.Range(3, 17));
            var standing = (Standing)(province.countryIndex % 4);
            army.Look = army.Look with { Standing = standing, Strength = chance.Range(0.3f, 1) };
            var foe = province.neighbours.Select(armies.GetValueOrDefault).FirstOrDefault(other => other?.Look is { Foe: null } look && look.Standing != standing);
            if (foe is not null)
                Fight(army, foe);
        }
    }

    /// <summary>France, the player's, and Spain each hold some land of the other.</summary>
    private static WorldMap ShowWar()
    {
        const int Player = 72;
        const int Enemy = 219;
        var map = Exhibits.ShowMap();
        map.OutlineCountry(Player, new CountryOutline(map.Look.playerCountryBorderColor.To32(), map.Look.playerCountryBorderWidth));
        map.Wars = new MapWars(Player, [(Player, Enemy)]);
        Occupy(0.8, 42, Player);
        Occupy(-2.9, 43.1, Player);
        Occupy(-0.5, 43.4, Enemy);
        return map;

        void Occupy(double longitude, double latitude, int holder)
        {
            var province = map.ProvinceAt(MapPoint.FromDegrees(longitude, latitude))!;
            province.ProvinceOccupation.Occupated(holder);
            map.ColourProvince(province.Index, new ProvinceSurface(map.Snapshot.CountryColours[holder] with { a = 150 }, "UI/occupied_hatch"));
        }
    }

    private static SampleArmy Own(
        double longitude, double latitude, string unit, int count, float strength = 1, ArmySign sign = default, float progress = 0, TerrainCapability ground = TerrainCapability.OnlyGround) =>
        Place(longitude, latitude, France, Standing.Own, unit, count, strength, sign, progress, ground);

    private static SampleArmy Enemy(
        double longitude, double latitude, string unit, int count, float strength = 1, ArmySign sign = default, float progress = 0, TerrainCapability ground = TerrainCapability.OnlyGround) =>
        Place(longitude, latitude, Spain, Standing.Enemy, unit, count, strength, sign, progress, ground);

    private static SampleArmy Place(
        double longitude, double latitude, string flag, Standing standing, string unit, int count, float strength, ArmySign sign, float progress, TerrainCapability ground)
    {
        var army = SampleArmy.Place(MapPoint.FromDegrees(longitude, latitude), flag, unit, count, ground);
        army.Look = army.Look with { Standing = standing, Strength = strength, Sign = sign, Progress = progress };
        return army;
    }

    private static void Send(SampleArmy army, double longitude, double latitude)
    {
        army.MoveTo(MapPoint.FromDegrees(longitude, latitude), Crawl);
        army.TurnTo(MapPoint.FromDegrees(longitude, latitude), 0);
    }

    private static void Fight(SampleArmy one, SampleArmy other)
    {
        one.Look = one.Look with { Foe = other, Sign = ArmySign.Fights, Advantage = 0.6f };
        other.Look = other.Look with { Foe = one, Sign = ArmySign.Fights, Advantage = 0.4f };
    }
}
