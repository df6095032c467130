using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;

namespace Kestrava.Workshop.Provinces;

/// <summary>A few words above a place of the map.</summary>
public sealed partial class MapNote : Component, IMapPin
{
    public MapPoint Position { get; set; }

    [ObservableProperty]
    public partial string Title { get; set; } = "";

    [ObservableProperty]
    public partial string Text { get; set; } = "";
}
