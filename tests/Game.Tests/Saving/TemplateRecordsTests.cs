/*
 * Checks how saved records turn into JSON and back through PlainJson. A fresh PlayerProgress must
 * write a fixed block of empty records and survive a round trip unchanged. Dictionaries are stored
 * as parallel "_keys" and "_values" lists, so the tests also cover what happens when the two
 * differ in length or repeat a key.
 */
using System.Numerics;
using Kestrava.Engine;
using Kestrava.Game.Saving;

namespace Kestrava.Game.Tests.Saving;

public sealed class TemplateRecordsTests
{
    private const string Piece = """{"Position":{"X":1,"Y":0,"Z":2.5},"Loot":{"Value":7}}""";

    [Fact]
    public void Every_save_ends_with_them_though_the_game_never_fills_them()
    {
        var text = PlainJson.Write(new PlayerProgress());
        Assert.Contains(
            """
            "HeroState":{"CurrentHP":0,"MaxHP":0},"WorldData":{"PositionOnLevel":{"Level":"","Position":{"X":0,"Y":0,"Z":0}},"LootData":{"Collected":0,"LootPiecesOnScene":{"_keys":[],"_values":[]}}},"HeroStats":{"Damage":0,"DamageRadius":0},"KillData":{"ClearedSpawners":[]}
            """,
            text);
        Assert.Equal(text, PlainJson.Write(PlainJson.Read<PlayerProgress>(text)));
    }

    [Fact]
    public void A_dictionary_travels_as_two_lists()
    {
        // The expected text has Y 0, so AddY(0) has to replace the 4, not add to it.
        var place = new Vector3(1, 4, 2.5f).AddY(0);
        var loot = new LootData { Collected = 3 };
        loot.LootPiecesOnScene!.Dictionary["a"] = new LootPieceData { Position = place.AsVectorData(), Loot = new Loot { Value = 7 } };

        var text = PlainJson.Write(loot);
        Assert.Equal($$$"""{"Collected":3,"LootPiecesOnScene":{"_keys":["a"],"_values":[{{{Piece}}}]}}""", text);

        var back = text.ToDeserialized<LootData>()!;
        var (id, piece) = Assert.Single(back.LootPiecesOnScene!.Dictionary);
        Assert.Equal(("a", 0), (id, piece.Position!.AsVector().SqrMagnitudeTo(place)));
        var found = 0;
        back.Changed.Add(() => found = back.Collected);
        back.Collect(piece.Loot!);
        // Collect adds the piece's value to the 3 already held (3 + 7) before it tells the
        // listeners, so the callback sees 10.
        Assert.Equal(10, found);

        back.LootPiecesOnScene.Dictionary.Remove("a");
        Assert.Contains("""{"_keys":[],"_values":[]}""", PlainJson.Write(back));
    }

    /// <summary>
    /// A repeated key, a key without a value and a value without a key each leave one entry and
    /// must not throw.
    /// </summary>
    [Theory]
    [InlineData("""["a","a"]""", $"[{Piece},{Piece}]")]
    [InlineData("""["a","b"]""", $"[{Piece}]")]
    [InlineData("""["a"]""", $"[{Piece},{Piece}]")]
    public void Lists_that_do_not_fit_together_are_read_as_far_as_they_do(string keys, string values) =>
        Assert.Single($$"""{"_keys":{{keys}},"_values":{{values}}}""".ToDeserialized<LootPieceDataDictionary>()!.Dictionary);
}
