/*
 * Lines up two armies and hands them, with the land, to the background painting of PaintedPicture.
 * A change of either side or the land rebuilds the lineup and forgets the old picture; the next
 * arrange then asks LookFor what to paint.
 */
using Avalonia;
using Kestrava.Desktop.Tactical;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using SkiaSharp;

namespace Kestrava.Desktop.Ui;

/// <summary>Two armies that face each other on the battlefield, the player's at the left.</summary>
public sealed class FieldScene : PaintedPicture
{
    public static readonly StyledProperty<BattleSide?> OwnProperty = AvaloniaProperty.Register<FieldScene, BattleSide?>(nameof(Own));

    public static readonly StyledProperty<BattleSide?> EnemyProperty = AvaloniaProperty.Register<FieldScene, BattleSide?>(nameof(Enemy));

    public static readonly StyledProperty<BattleLand> LandProperty = AvaloniaProperty.Register<FieldScene, BattleLand>(nameof(Land));

    private IReadOnlyList<UnitSight> _lineup = [];

    public BattleSide? Own
    {
        get => GetValue(OwnProperty);
        set => SetValue(OwnProperty, value);
    }

    public BattleSide? Enemy
    {
        get => GetValue(EnemyProperty);
        set => SetValue(EnemyProperty, value);
    }

    public BattleLand Land
    {
        get => GetValue(LandProperty);
        set => SetValue(LandProperty, value);
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != OwnProperty && change.Property != EnemyProperty && change.Property != LandProperty)
            return;
        // With one side missing the lineup stays empty, so LookFor returns null and nothing is
        // painted.
        _lineup = Own is not null && Enemy is not null ? Lineup.Of(Own, Enemy) : [];
        // Must follow the new lineup: it drops the old picture, which would otherwise stay in
        // view, and has LookFor called again.
        Forget();
    }

    private protected override IPaintedLook? LookFor(SKSizeI pixels, float scale) =>
        _lineup.Count == 0 ? null : new FieldLook(Landscape.Of(Land), _lineup, pixels);
}
