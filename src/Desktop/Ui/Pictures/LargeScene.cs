using Avalonia;
using Kestrava.Desktop.Tactical;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// Covers the room that it is given with a scene, as a <see cref="CoverImage"/> with all details does, but reads it in the
/// background: a window with large scenes opens at once.
/// </summary>
public sealed class LargeScene : PaintedPicture
{
    public static readonly StyledProperty<Sprite?> ShowsProperty = GameImage.ShowsProperty.AddOwner<LargeScene>();

    static LargeScene() => ShowsProperty.Changed.AddClassHandler<LargeScene>((scene, _) => scene.Forget());

    public Sprite? Shows
    {
        get => GetValue(ShowsProperty);
        set => SetValue(ShowsProperty, value);
    }

    private protected override IPaintedLook? LookFor(SKSizeI pixels, float scale) => Shows is { } sprite ? new CoverLook(sprite, pixels) : null;
}
