using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Hud;

/// <summary>What the panel of settings changes.</summary>
public sealed record GameSettings(MapSettings Map, AISettingsData Countries);

/// <summary>Leads to the field of a setting.</summary>
public delegate ref T Field<T>(GameSettings settings);

/// <summary>A setting as its control shows it. It reaches the game only when the player applies it.</summary>
public abstract class Setting : ObservableObject
{
    public abstract void ShowFrom(GameSettings settings);

    public abstract void StoreIn(GameSettings settings);
}

/// <summary>An amount between two ends.</summary>
public sealed partial class AmountSetting(Field<float> field, float minimum, float maximum) : Setting
{
    public float Minimum { get; } = minimum;

    public float Maximum { get; } = maximum;

    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(Text))]
    public partial float Value { get; set; }

    public string Text => Value.ToString("0.00", CultureInfo.InvariantCulture);

    public override void ShowFrom(GameSettings settings) => Value = field(settings);

    public override void StoreIn(GameSettings settings) => field(settings) = Value;
}

public sealed partial class ColourSetting(Field<Rgba> field) : Setting
{
    [ObservableProperty]
    public partial Rgba Value { get; set; }

    public override void ShowFrom(GameSettings settings) => Value = field(settings);

    public override void StoreIn(GameSettings settings) => field(settings) = Value;
}

/// <summary>Something that is on or off.</summary>
public sealed partial class SwitchSetting : Setting, ISwitch
{
    private readonly Field<bool> _field;

    public SwitchSetting(Component holder, Field<bool> field)
    {
        _field = field;
        Button = new AnimatedButton(holder, () => IsOn = !IsOn);
    }

    [ObservableProperty]
    public partial bool IsOn { get; private set; }

    public AnimatedButton Button { get; }

    public override void ShowFrom(GameSettings settings) => IsOn = _field(settings);

    public override void StoreIn(GameSettings settings) => _field(settings) = IsOn;
}
