using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Hud;

/// <summary>The encyclopedia. It shows one section at a time and remembers which.</summary>
public sealed partial class WikiWindow() : WindowBase(WindowId.GameWiki)
{
    private WikiInfoType _selected;

    /// <summary>In the menu all else steps back; the running game stays in sight.</summary>
    public bool IsInMenu => Services.UIFactory.windowsGameHolder is null;

    [ObservableProperty]
    public partial IReadOnlyList<WikiSection> Sections { get; private set; } = [];

    /// <summary>What is read now: a new one each time it is shown, so that reading begins at its top.</summary>
    [ObservableProperty]
    public partial WikiPage? Page { get; private set; }

    public override void Open()
    {
        base.Open();
        // Campaigns are explained where they are chosen.
        Sections = [.. Services.StaticData.WikiInfoConfigs.Where(section => section.wikiInfoType != WikiInfoType.Scenario).Select(MakeSection)];
        SelectWikiConfig(_selected);
    }

    public void SelectWikiConfig(WikiInfoType type)
    {
        if (Services.StaticData.WikiInfoConfigs.FirstOrDefault(section => section.wikiInfoType == type) is not { } config)
            return;
        _selected = type;
        foreach (var section in Sections)
            section.IsChosen = section.Type == type;
        Page = new WikiPage(config.titleArray[Languages.OfPlayer], config.describeArray[Languages.OfPlayer], new Sprite(SpriteCategory.UI, SceneOf(type)));
    }

    private static string SceneOf(WikiInfoType type) => type switch
    {
        WikiInfoType.Resources => "event_trade_boom",
        WikiInfoType.Country => "event_political_conference",
        WikiInfoType.Province => "event_resources",
        WikiInfoType.Building => "event_investment",
        WikiInfoType.Army => "event_army_hero",
        WikiInfoType.Diplomacy => "event_treaty",
        WikiInfoType.Technology => "event_tech_conference",
        _ => "event_respect",
    };

    private WikiSection MakeSection(WikiInfoConfig config)
    {
        var type = config.wikiInfoType;
        return new WikiSection(type, config.titleArray, new AnimatedButton(this, () => SelectWikiConfig(type)));
    }
}

public sealed class WikiSection(WikiInfoType type, LocalizedText title, AnimatedButton button)
    : PictureOption(new Sprite(SpriteCategory.UI, PictureOf(type)), title, button)
{
    public WikiInfoType Type { get; } = type;

    private static string PictureOf(WikiInfoType type) => type switch
    {
        WikiInfoType.Resources => "resource_money",
        WikiInfoType.Country => "icon_country",
        WikiInfoType.Province => "icon_province",
        WikiInfoType.Building => "building_industrial",
        WikiInfoType.Army => "icon_land",
        WikiInfoType.Diplomacy => "icon_diplomacy",
        WikiInfoType.Technology => "icon_technology",
        _ => "icon_book",
    };
}

/// <summary>A section as it is read.</summary>
public sealed class WikiPage(string title, string text, Sprite scene)
{
    public Sprite Scene { get; } = scene;

    public string Title { get; } = title;

    public string Text { get; } = text;
}
