/*
 * Provides armies for painting benchmarks without a running game. MakeAll creates them and links
 * the fighting pairs, Settle then gives each a place and an area, and OnFrame sends those without
 * a foe to a new random goal whenever they stand still. Settle must come before the first frame,
 * as the goals are drawn from its area.
 */
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Benchmarks;

/// <summary>An army of one of many countries. Every fifth is in battle, all others march to and fro.</summary>
internal sealed class MarchingArmy : MovingObject
{
    private static readonly string[] _flags = ["fr", "es", "it", "de", "pl", "gb", "se", "ua", "ro", "gr", "tr", "dz"];
    private static readonly string[] _units = ["Leopard1", "Infantry2025", "F16", "ArleighBurke", "M270"];

    private ArmyPiece _piece;
    private MapPoint _middle;
    private float _reach;

    /// <summary>
    /// The sign follows the movement alone, so an army at rest counts as fighting. The progress
    /// rises by 0.05 every 20 frames and starts again after 400: frame 130 gives 6 and thus 0.3.
    /// </summary>
    public override ArmyPiece? Piece => _piece with { Sign = IsMoving ? ArmySign.Marches : ArmySign.Fights, Progress = Clock.Frame / 20 % 20 / 20f };

    public static List<MarchingArmy> MakeAll(int count)
    {
        // All armies exist before any piece is made, because a piece may point to the next army.
        // Of each ten, the first two are each other's foe, so count must not leave a remainder of
        // 1 when divided by ten.
        var armies = Enumerable.Range(0, count).Select(_ => new SceneObject("Army").AddComponent<MarchingArmy>()).ToList();
        for (var i = 0; i < count; i++)
        {
            var side = i % _flags.Length;
            armies[i]._piece = new ArmyPiece(new Sprite(SpriteCategory.Flag, _flags[side]), new Sprite(SpriteCategory.Unit, _units[i % _units.Length]), 3 + i % 20)
            {
                IsSeenFromAbove = _units[i % _units.Length] == "F16",
                Strength = 0.7f,
                Standing = (Standing)(side % 4),
                Foe = (i % 10) switch
                {
                    0 => armies[i + 1],
                    1 => armies[i - 1],
                    _ => null,
                },
            };
        }
        return armies;
    }

    /// <summary>Keeps the army around a place, so that it stays in sight.</summary>
    public void Settle(MapPoint middle, float reach)
    {
        (_middle, _reach) = (middle, reach);
        // The first of a pair finds its foe not yet settled and takes a random place; the second
        // then finds the same middle and joins it there. This relies on settling the armies in
        // list order.
        PlaceAt(_piece.Foe is MarchingArmy foe && foe._middle == middle ? foe.Position : Anywhere());
    }

    protected override void OnFrame()
    {
        // Armies with a foe get no goal and so stay together in their battle.
        if (!IsMoving && _piece.Foe is null)
            MoveTo(Anywhere(), 60);
        base.OnFrame();
    }

    /// <summary>
    /// The place lies in a square around the middle: a reach of 0.125 allows up to 0.125 to each
    /// side.
    /// </summary>
    private MapPoint Anywhere() =>
        new(_middle.X + Dice.Looks.Range(-_reach, _reach), _middle.Y + Dice.Looks.Range(-_reach, _reach));
}
