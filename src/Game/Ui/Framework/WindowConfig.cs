using Kestrava.Engine;
using Kestrava.Game.Startup;
using Kestrava.Game.Ui.Country;
using Kestrava.Game.Ui.Hud;
using Kestrava.Game.Ui.Menu;

namespace Kestrava.Game.Ui.Framework;

/// <summary>Leads from a window's identifier to the method that puts the window together below a parent.</summary>
public sealed record WindowConfig(WindowId WindowId, Func<SceneObject, WindowBase> Template);

/// <summary>Every window of the game. A new one needs its line here and its view in the desktop's table.</summary>
public static class WindowStaticData
{
    public static IReadOnlyList<WindowConfig> Configs { get; } =
    [
        Window<GameRegimeWindow>(WindowId.GameRegime),
        Window<CountrySelectionWindow>(WindowId.CountrySelect),
        Window<CountrySelectShortInfoWindow>(WindowId.CountrySelectShortInfo),
        Window<RankWindow>(WindowId.Rank),
        Window<LanguageWindow>(WindowId.Language),
        Window<TimeWindow>(WindowId.Time),
        Window<MessegesWindow>(WindowId.Messeges),
        Window<SettingWindow>(WindowId.PauseSetting),
        Window<WikiWindow>(WindowId.GameWiki),
        Window<PlayerCountryWindow>(WindowId.PlayerCountry),
        Window<FlagSelectWindow>(WindowId.FlagSelection),
        Window<NameWindow>(WindowId.NameChange),
        Window<GovernmentTypeWindow>(WindowId.GovernmentType),
        Window<TechTreeWindow>(WindowId.TechTree),
        Window<ProvinceWindow>(WindowId.Province),
    ];

    private static WindowConfig Window<TWindow>(WindowId id) where TWindow : WindowBase, new() =>
        new(id, parent => SceneObject.With<TWindow>(parent));
}
