/*
 * Collects pictures and their places on the flat board. SetUp runs it all: the constructor paints
 * a small stock of stamps and adds the houses, then woods, hills, hedges and open land add things
 * that share those stamps. Their places come from numbered attempts, whose numbers feed
 * Noise.Chance; unsuitable ones are skipped. The steps append to _things, and their order matters
 * only for things with equal Y, since SetUp sorts at the end.
 */
using Kestrava.Desktop.Map;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Sets trees, rocks and houses on the land. Woods leave room for units in the front middle of a cell.</summary>
internal sealed class Scenery
{
    private const int TreesPerWood = 64;
    private const int RocksPerHill = 9;

    // One attempt to plant something for so many square units.
    private const float AreaPerPlant = 330;

    private readonly Terrain _terrain;
    private readonly Landscape _landscape;
    private readonly Stamp[] _trees;
    private readonly Stamp[] _bushes;
    private readonly Stamp[] _rocks;
    private readonly List<Thing> _things = [];

    private Scenery(Terrain terrain, Landscape landscape, float scale)
    {
        (_terrain, _landscape) = (terrain, landscape);
        var (plants, masonry) = (new Plants(landscape, scale), new Masonry(landscape, scale));
        _trees = [.. Enumerable.Range(0, 10).Select(plants.Tree)];
        _bushes = [.. Enumerable.Range(0, 4).Select(plants.Bush)];
        _rocks = [.. Enumerable.Range(0, 4).Select(masonry.Rock)];
        Village.Build(terrain.Plan, masonry, (place, house) => _things.Add(new Thing(place, house)));
    }

    private BoardPlan Plan => _terrain.Plan;

    /// <summary>All that stands on an area, from back to front.</summary>
    public static IEnumerable<Thing> SetUp(Terrain terrain, Landscape landscape, SKRect area, float scale)
    {
        var scenery = new Scenery(terrain, landscape, scale);
        foreach (var hex in terrain.Plan.All(CellType.Forest))
            scenery.PlantWood(hex);
        foreach (var hex in terrain.Plan.All(CellType.Mountain))
            scenery.StrewRocks(hex);
        foreach (var block in FieldBlock.Around(terrain.Plan))
            scenery.PlantHedge(block);
        scenery.PlantOpenLand(area);
        // A greater Y is nearer to the viewer and has to be drawn later. The sort is lazy and runs
        // anew each time the result is enumerated.
        return scenery._things.OrderBy(thing => thing.Place.Y);
    }

    private void PlantWood(Hex hex)
    {
        var centre = BoardPlan.Centre(hex);
        for (var i = 0; i < TreesPerWood; i++)
        {
            var number = hex.Column * 40 + i;
            var x = (Noise.Chance(number, hex.Row, 1) - 0.5f) * 80;
            var y = (Noise.Chance(number, hex.Row, 2) - 0.5f) * 50;
            // The limit follows the slanted sides of the cell: 40 to each side at y = 0, but 21.25
            // at y = 25. The next test keeps the front free: at y = 10, nothing stands less than
            // 23 to either side of the middle.
            var isOutside = MathF.Abs(x) > 40 - MathF.Abs(y) * 0.75f;
            var isInTheWay = y > 4 && MathF.Abs(x) < 26 - y * 0.3f;
            if (isOutside || isInTheWay || Noise.Chance(number, hex.Row, 6) > 0.72f)
                continue;
            var tree = _trees[(int)(Noise.Chance(hex.Column, hex.Row * 40 + i, 3) * _trees.Length)];
            // Palms stand apart, with bushes between them.
            if (_landscape.Trees == TreeKind.Palm && i % 2 == 0)
            {
                // In each run of four numbers, the two odd ones stay palms, the multiple of four
                // becomes a bush and the other is dropped: attempt 4 gives bush 1, attempt 6
                // nothing.
                if (i % 4 != 0)
                    continue;
                tree = _bushes[i / 4 % _bushes.Length];
            }
            _things.Add(new Thing(centre + new SKPoint(x, y), tree));
        }
    }

    private void StrewRocks(Hex hex)
    {
        for (var i = 0; i < RocksPerHill; i++)
        {
            var (sin, cos) = MathF.SinCos(Noise.Chance(hex.Column, hex.Row * 20 + i, 81) * MathF.Tau);
            // From 0.62 to 0.96 of the way out, so that the rocks form a ring and the middle of
            // the hill stays free.
            var away = 0.62f + 0.34f * Noise.Chance(hex.Column, hex.Row * 20 + i, 82);
            var thing = i % 3 == 0 ? _bushes[i % _bushes.Length] : _rocks[i % _rocks.Length];
            _things.Add(new Thing(BoardPlan.Centre(hex) + new SKPoint(cos * 40 * away, sin * 23 * away), thing));
        }
    }

    /// <summary>Bushes along the far side of a block of fields.</summary>
    private void PlantHedge(FieldBlock block)
    {
        var (sin, cos) = MathF.SinCos(block.Turn * MathF.PI / 180);
        for (var along = 0f; along < block.Columns * FieldBlock.FieldWidth; along += 7.5f)
        {
            var number = (int)along;
            var place = block.Corner + new SKPoint(along * cos + 2 * sin, (along * sin - 2 * cos) * 0.72f);
            // The first test leaves gaps in the hedge. HexAt gives null off the board, where
            // hedges may grow; on the board they need an open cell.
            if (Noise.Chance(number, block.Seed, 91) < 0.3f || place.Y < 96 || (Plan.HexAt(place) is { } hex && !Plan.Is(hex, CellType.Default)))
                continue;
            var isTree = Noise.Chance(number, block.Seed, 92) > 0.9f;
            _things.Add(new Thing(place, isTree ? _trees[block.Seed % _trees.Length] : _bushes[number % _bushes.Length]));
        }
    }

    /// <summary>Groves around the board, and single bushes on it.</summary>
    private void PlantOpenLand(SKRect area)
    {
        // Plants rooted a little below the area still reach up into it, so the land goes on for
        // another 20.
        var land = area with { Top = HorizonPainter.GroundBegins + 6, Bottom = area.Bottom + 20 };
        var roads = Roads.Of(_terrain);
        for (var i = 0; i < land.Width * land.Height / AreaPerPlant; i++)
        {
            var place = new SKPoint(land.Left + Noise.Chance(i, 1, 61) * land.Width, land.Top + Noise.Chance(i, 2, 61) * land.Height);
            if (Plan.Board.Contains(place) ? !SuitsBush(place, i) : !SuitsGrove(place))
                continue;
            // Y is the share of river at a place, as Terrain.HeightAt reads it, so this keeps
            // plants out of the water.
            if (_terrain.Kinds.At(place.X, place.Y).Y > 0.02f || roads.AreNear(place))
                continue;
            _things.Add(new Thing(place, Plan.Board.Contains(place) || i % 5 == 0 ? _bushes[i % _bushes.Length] : _trees[i % _trees.Length]));
        }
    }

    private bool SuitsGrove(SKPoint place)
    {
        // The noise must exceed this limit, so a lower one gives more groves: a value of 0 grows
        // trees in a jungle but not in a land of palms.
        var openness = _landscape.Trees switch
        {
            TreeKind.Palm => 0.2f,
            TreeKind.Jungle => -0.12f,
            _ => 0.06f,
        };
        return NoiseTile.Soft.At(place.X * 0.9f + 40, place.Y * 1.3f + 90) > openness;
    }

    private bool SuitsBush(SKPoint place, int number)
    {
        // Board is a rectangle, with gaps between the cells along its edge. HexAt gives null
        // there, so no bush grows in them.
        if (Noise.Chance(number, 3, 61) > 0.055f || Plan.HexAt(place) is not { } hex || !Plan.Is(hex, CellType.Default))
            return false;
        var away = place - BoardPlan.Centre(hex);
        return MathF.Abs(away.X) > 30 || MathF.Abs(away.Y) > 16;
    }

    /// <param name="Place">Where it stands on the flat board.</param>
    /// <param name="Picture">What it looks like.</param>
    internal readonly record struct Thing(SKPoint Place, Stamp Picture);
}
