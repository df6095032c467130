using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>
/// Offers the flags of the game and those that the player has brought in. A choice goes at once to the window that
/// has opened this one.
/// </summary>
public sealed partial class FlagSelectWindow : WindowBase
{
    private const int AllFlags = 0;
    private const int OwnFlags = 1;

    private Action<string>? _setFlag;
    private string _chosenKey = "";

    public FlagSelectWindow() : base(WindowId.FlagSelection)
    {
        Flags = new RowList<ClickalbeFlagSlotUI>(this);
        ImportButton = new AnimatedButton(this, PickFlagImageAndSave);
    }

    public RowList<ClickalbeFlagSlotUI> Flags { get; }

    public AnimatedButton ImportButton { get; }

    /// <summary>0 for the flags of the game, 1 for the player's own. It stays between openings.</summary>
    [ObservableProperty]
    public partial int SelectedType { get; set; }

    /// <summary>The player has not brought in a flag yet.</summary>
    [ObservableProperty]
    public partial bool HasNoOwnFlags { get; private set; }

    /// <summary>Lets the player choose another flag for the country that he leads.</summary>
    public void OpenFromPlayerCountry()
    {
        if (Services.UIFactory.windowsGameHolder?.GetWindow<PlayerCountryWindow>() is { } caller)
            OpenFor(caller.SetPlayerCountryFlag, Services.GameFactory.MapGameController?.countryConfig.FlagKey ?? "");
    }

    /// <summary>Lets the player choose a flag for another country.</summary>
    public void OpenToChoose(Action<string> setFlag, string presentKey) => OpenFor(setFlag, presentKey);

    /// <summary>Lets the player bring in a picture. It becomes the flag if he is still choosing by then.</summary>
    public void PickFlagImageAndSave() => Services.SaveLoad.PickFlagImage((isTaken, key) =>
    {
        if (!isTaken || !IsActiveAndEnabled)
            return;
        SelectFlag(key!);
        SelectedType = OwnFlags;
        ShowFlags();
    });

    private void OpenFor(Action<string> setFlag, string presentKey)
    {
        (_setFlag, _chosenKey) = (setFlag, presentKey);
        Open();
        ShowFlags();
    }

    partial void OnSelectedTypeChanged(int value) => ShowFlags();

    /// <summary>Only marks the present flag: showing a list changes nothing.</summary>
    private void ShowFlags()
    {
        Sprite[] flags = SelectedType == AllFlags
            ? Services.StaticData.GetAllSpritesFromCategory(SpriteCategory.Flag)
            : [.. Services.StaticData.CustomFlags];
        HasNoOwnFlags = SelectedType == OwnFlags && flags.Length == 0;
        if (!flags.SequenceEqual(Flags.Select(row => row.Flag)))
            Flags.FillSlowly(flags, Offer);
        Flags.Selected = Flags.FirstOrDefault(row => row.FlagKey == _chosenKey);
    }

    private void Offer(ClickalbeFlagSlotUI row, Sprite flag)
    {
        row.InitFlagSelect(flag.Key, flag, () => Toggle(row));
        if (flag.Key == _chosenKey)
            Flags.Selected = row;
    }

    /// <summary>A flag that is pressed again loses its mark; the country keeps it.</summary>
    private void Toggle(ClickalbeFlagSlotUI row)
    {
        Flags.Selected = Flags.Selected == row ? null : row;
        if (Flags.Selected is not null)
            SelectFlag(row.FlagKey);
    }

    private void SelectFlag(string flagId)
    {
        _chosenKey = flagId;
        _setFlag?.Invoke(flagId);
    }
}
