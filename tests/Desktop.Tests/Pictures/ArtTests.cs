using Avalonia.Headless.XUnit;
using Kestrava.Desktop.Pictures;
using Kestrava.Desktop.Theme;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Tests.Pictures;

public sealed class ArtTests
{
    [AvaloniaFact]
    public void A_picture_has_pixels_and_an_unknown_one_has_none()
    {
        var flag = new Sprite(SpriteCategory.Flag, "no");

        Assert.Equal(160, PictureStore.Bitmap(flag)!.PixelSize.Width);
        Assert.Equal(160, PictureStore.Image(flag)!.Width);
        Assert.Null(PictureStore.Bitmap(flag with { Key = "atlantis" }));
    }

    [Fact]
    public void A_picture_cut_off_anywhere_is_none()
    {
        using var picture = new SKBitmap(64, 64);
        for (var x = 0; x < picture.Width; x++)
            picture.SetPixel(x, x * x % picture.Height, SKColors.Red);
        foreach (var format in new[] { SKEncodedImageFormat.Jpeg, SKEncodedImageFormat.Png })
        {
            var content = picture.Encode(format, quality: 90).ToArray();
            Assert.True(PictureFile.IsReadable(content));
            Assert.False(PictureFile.IsReadable(content[..(content.Length * 3 / 4)]));
            Assert.False(PictureFile.IsReadable(content[..Math.Min(200, content.Length / 4)]));
        }
    }

    [AvaloniaTheory]
    [InlineData("Україна Việt Nam Türkiye")]
    [InlineData("مصر")]
    [InlineData("대한민국")]
    [InlineData("日本 ドイツ")]
    public void Every_language_has_its_letters(string text) =>
        Assert.True(GameFonts.TypefaceFor(text).ContainsGlyphs(text));
}
