using Avalonia;
using Avalonia.Data.Converters;
using Avalonia.Media;
using Kestrava.Desktop.Tactical;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;
using SkiaSharp;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// A unit in the colours of the battlefield or a building, on its ground: <c>&lt;ui:UnitScene Shows="{Binding Picture}" Foot="24" /&gt;</c>.
/// It covers the room that it is given and fades into the tile below it, at its foot or, with IsBeside, towards a name beside it.
/// </summary>
public sealed class UnitScene : PaintedPicture
{
    public static readonly StyledProperty<Sprite?> ShowsProperty = GameImage.ShowsProperty.AddOwner<UnitScene>();

    public static readonly StyledProperty<double> FootProperty = AvaloniaProperty.Register<UnitScene, double>(nameof(Foot));

    public static readonly StyledProperty<bool> IsBesideProperty = AvaloniaProperty.Register<UnitScene, bool>(nameof(IsBeside));

    public static readonly StyledProperty<bool> IsEnemyProperty = AvaloniaProperty.Register<UnitScene, bool>(nameof(IsEnemy));

    public static readonly StyledProperty<bool> IsGroupProperty = AvaloniaProperty.Register<UnitScene, bool>(nameof(IsGroup));

    /// <summary>For views that show units and other things: which of the two their picture is.</summary>
    public static readonly IValueConverter IsUnit = new FuncValueConverter<Sprite?, bool>(sprite => sprite?.Category == SpriteCategory.Unit);

    public static readonly IValueConverter IsNoUnit = new FuncValueConverter<Sprite?, bool>(sprite => sprite?.Category != SpriteCategory.Unit);

    private static readonly Lazy<Dictionary<string, ArmyTypeId>> _branches = new(() =>
        AllServices.Container.Get<IStaticDataService>().AllStaticArmyDictionary.Values
            .DistinctBy(model => model.imageKey)
            .ToDictionary(model => model.imageKey, model => model.armyBaseUnit.ArmyTypeId));

    static UnitScene()
    {
        AffectsArrange<UnitScene>(FootProperty, IsBesideProperty, IsEnemyProperty, IsGroupProperty, FlowDirectionProperty);
        ShowsProperty.Changed.AddClassHandler<UnitScene>((scene, _) => scene.Forget());
    }

    public Sprite? Shows
    {
        get => GetValue(ShowsProperty);
        set => SetValue(ShowsProperty, value);
    }

    /// <summary>The room for texts at the lower edge.</summary>
    public double Foot
    {
        get => GetValue(FootProperty);
        set => SetValue(FootProperty, value);
    }

    public bool IsBeside
    {
        get => GetValue(IsBesideProperty);
        set => SetValue(IsBesideProperty, value);
    }

    /// <summary>It wears the enemy's colours.</summary>
    public bool IsEnemy
    {
        get => GetValue(IsEnemyProperty);
        set => SetValue(IsEnemyProperty, value);
    }

    /// <summary>Several of its kind stand together.</summary>
    public bool IsGroup
    {
        get => GetValue(IsGroupProperty);
        set => SetValue(IsGroupProperty, value);
    }

    private protected override IPaintedLook? LookFor(SKSizeI pixels, float scale)
    {
        if (Shows is not { } sprite)
            return null;
        var fade = !IsBeside ? SceneFade.Down : FlowDirection == FlowDirection.LeftToRight ? SceneFade.Right : SceneFade.Left;
        return new SceneLook(sprite, _branches.Value.GetValueOrDefault(sprite.Key, ArmyTypeId.Land), pixels, scale, (float)Foot, fade)
        {
            Coat = IsEnemy ? Coat.Enemy : Coat.Shown,
            IsGroup = IsGroup,
        };
    }
}
