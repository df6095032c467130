using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Framework;

/// <summary>Something that the player switches on and off.</summary>
public interface ISwitch
{
    bool IsOn { get; }

    AnimatedButton Button { get; }
}

/// <summary>Switches a setting that is kept under a preference, on unless it was switched off. What depends on it follows at once.</summary>
public sealed partial class StoredSwitch : ObservableObject, ISwitch
{
    private readonly string _key;
    private readonly Action? _switchOn;
    private readonly Action? _switchOff;

    public StoredSwitch(Component holder, string key, Action? switchOn = null, Action? switchOff = null)
    {
        _key = key;
        _switchOn = switchOn;
        _switchOff = switchOff;
        Button = new AnimatedButton(holder, Turn);
        Refresh();
    }

    [ObservableProperty]
    public partial bool IsOn { get; private set; }

    public AnimatedButton Button { get; }

    /// <summary>Takes over what was switched elsewhere.</summary>
    public void Refresh() => IsOn = Preferences.GetInt(_key, 1) != 0;

    private void Turn()
    {
        IsOn = !IsOn;
        Preferences.SetInt(_key, IsOn ? 1 : 0);
        (IsOn ? _switchOn : _switchOff)?.Invoke();
    }
}
