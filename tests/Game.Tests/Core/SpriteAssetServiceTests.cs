/*
 * Checks how SpriteAssetService cleans its keys and where it looks for a picture: first in the
 * atlas of the category, then among added sprites, then at the fallback. The atlas here holds just
 * one flag, and xUnit builds the service anew for each test, so added sprites do not leak.
 */
using Kestrava.Game.Core;

namespace Kestrava.Game.Tests.Core;

public sealed class SpriteAssetServiceTests : GameTest
{
    private static readonly Sprite _fallback = new(SpriteCategory.UI, "missing");
    private static readonly Sprite _norway = new(SpriteCategory.Flag, "no");
    private static readonly Sprite _own = new(SpriteCategory.Flag, "own");

    private readonly SpriteAssetService _sprites =
        new(new Dictionary<SpriteCategory, SpriteAtlas> { [SpriteCategory.Flag] = new([_norway]) }, _fallback);

    /// <summary>
    /// Only the last extension goes, and a dot at the very start does not begin one.
    /// </summary>
    [Theory]
    [InlineData(null, "")]
    [InlineData("  ", "")]
    [InlineData(" no.png ", "no")]
    [InlineData("a.b.c", "a.b")]
    [InlineData(".png", ".png")]
    public void Keys_lose_blanks_and_extension(string? key, string expected) =>
        Assert.Equal(expected, SpriteAssetService.NormalizeKey(key));

    [Fact]
    public void Shipped_pictures_come_before_added_ones_and_these_before_the_fallback()
    {
        _sprites.AddCustomSprite(SpriteCategory.Flag, "no", _own);
        _sprites.AddCustomSprite(SpriteCategory.Flag, "own.png", _norway);
        // Both own.png and own.jpg become the key "own", so this replaces the sprite added just
        // before.
        _sprites.AddCustomSprite(SpriteCategory.Flag, "own.jpg", _own);

        Assert.Same(_norway, _sprites.Get(SpriteCategory.Flag, "no.svg"));
        Assert.Same(_own, _sprites.Get(SpriteCategory.Flag, "own"));
        Assert.Same(_fallback, _sprites.Get(SpriteCategory.Unit, "own"));
        Assert.Same(_fallback, _sprites.Get(SpriteCategory.Flag, " "));
        // The added "no" is hidden from Get by the atlas but is still listed, which is why _own
        // appears twice.
        Assert.Equal([_norway, _own, _own], _sprites.GetAllSpritesFromCategory(SpriteCategory.Flag));
    }
}
