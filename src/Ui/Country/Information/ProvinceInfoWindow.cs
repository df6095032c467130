using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Country;

/// <summary>Land and people of a province, as a panel over its window. It shows itself when it is asked for a province.</summary>
public sealed partial class ProvinceInfoWindow : Component
{
    public ProvinceInfoWindow() => CloseButton = new AnimatedButton(this, Close);

    public AnimatedButton CloseButton { get; }

    [ObservableProperty]
    public partial string ProvinceName { get; private set; } = "";

    [ObservableProperty]
    public partial Trait? Terrain { get; private set; }

    [ObservableProperty]
    public partial Trait? Religion { get; private set; }

    [ObservableProperty]
    public partial Trait? Culture { get; private set; }

    /// <summary>In millions.</summary>
    [ObservableProperty]
    public partial string Population { get; private set; } = "";

    public void ShowProvinceInfo(Province province)
    {
        Log.Info($"ShowProvinceInfo {province.name} {province.terrainType} {province.religionType} {province.cultureType}");
        var staticData = AllServices.Container.Get<IStaticDataService>();
        var language = Languages.OfPlayer;
        if (staticData.GetTerrain(province.terrainType) is { } terrain)
            Terrain = new Trait(terrain.image, terrain.name[language]);
        if (staticData.GetReligion(province.religionType) is { } religion)
            Religion = new Trait(religion.image, religion.name[language]);
        if (staticData.GetCulture(province.cultureType) is { } culture)
            Culture = new Trait(culture.image, culture.name[language]);
        Population = Figures.People(province.Population.Value);
        ProvinceName = province.name;
        Owner.SetActive(true);
    }

    public void Close() => Owner.SetActive(false);

    /// <summary>A trait of the land or its people.</summary>
    public sealed record Trait(Sprite? Picture, string Name);
}
