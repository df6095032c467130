/*
 * Opens the map tools, which share one sequence in the generic Open: register the tool's view,
 * show the map, create the tool.
 */
using Avalonia.Controls;
using Kestrava.Desktop.Ui;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Engine;
using Kestrava.Workshop.Provinces;

namespace Kestrava.Desktop.Workshop.Provinces;

/// <summary>The tools that work on the map, each over the world of 2025.</summary>
internal static class MapTools
{
    public static void OpenProvinces() => Open<ProvinceMerge, ProvinceMergeView>();

    public static void OpenCountries() => Open<GameLogic, GameLogicView>();

    public static void OpenAttributes()
    {
        ViewTable.Show<MapNote, MapNoteView>(ViewLayer.Pins);
        Open<GameLogic2, GameLogic2View>();
    }

    /// <summary>
    /// The component comes last, so that its view is registered and the map has been asked for by
    /// then.
    /// </summary>
    private static void Open<TTool, TView>()
        where TTool : Component, new()
        where TView : Control, new()
    {
        ViewTable.Show<TTool, TView>(ViewLayer.Hud);
        Exhibits.ShowMap();
        SceneObject.With<TTool>();
    }
}
