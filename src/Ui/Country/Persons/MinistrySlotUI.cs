using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Country;

/// <summary>A post of the government: its holder, who can be dismissed, or the way to those who would like it.</summary>
public sealed partial class MinistrySlotUI : Row
{
    private static readonly LocalizedText _doYouDismiss = new("person.dismissQuestion");

    private GovernmentWindow _governmentWindow = null!;

    public MinistryType ministryType { get; private set; }

    public string Title => NameOf(ministryType);

    /// <summary>What the post is good for.</summary>
    public string Description => new LocalizedText($"ministry.{ministryType}.info")[Languages.OfPlayer];

    /// <summary>Stands in for the portrait while nobody holds the post.</summary>
    public Sprite PostImage => new(SpriteCategory.UI, PictureOf(ministryType));

    public PersonCard Minister { get; private set; } = null!;

    [ObservableProperty]
    public partial string Age { get; private set; } = "";

    /// <summary>Shown while the post is empty; opens the list of candidates.</summary>
    public AnimatedButton PlusPersonButton { get; private set; } = null!;

    public AnimatedButton FireButton { get; private set; } = null!;

    internal bool IsUpToDate => Minister.Person == Ministry?.minister;

    private Ministry? Ministry => _governmentWindow.Government?.allMinistersList[(int)ministryType];

    public static string NameOf(MinistryType type) => new LocalizedText($"ministry.{type}")[Languages.OfPlayer];

    public void Init(MinistryType type, GovernmentWindow governmentWindow)
    {
        ministryType = type;
        _governmentWindow = governmentWindow;
        Minister = Owner.AddComponent<PersonCard>();
        PlusPersonButton = new AnimatedButton(this, () => governmentWindow.OpenPersonalSelectionWindow(type));
        FireButton = new AnimatedButton(this, TryFirePerson);
        UpdateMinisterUI();
    }

    public void UpdateMinisterUI()
    {
        var minister = Ministry?.minister;
        Minister.Show(minister, _governmentWindow.Player);
        Age = minister is null ? "" : (_governmentWindow.Year - minister.bio.birthYear).ToString(CultureInfo.InvariantCulture);
        PlusPersonButton.IsVisible = minister is null;
        FireButton.IsVisible = minister is not null;
    }

    private static string PictureOf(MinistryType type) => type switch
    {
        MinistryType.DefenceMinistry => "post_defence",
        MinistryType.FinanceMinistry => "post_finance",
        MinistryType.HeadOfIntelligence => "post_intelligence",
        _ => "post_head_of_state",
    };

    private void TryFirePerson()
    {
        if (Ministry?.minister is { } minister)
            Minister.Ask(_doYouDismiss, () => FirePerson(minister));
    }

    /// <summary>Only if the person is still in office: the game has gone on since the question.</summary>
    private void FirePerson(PoliticPerson minister)
    {
        if (Ministry?.minister != minister)
            return;
        FirebaseInit.LogEvent(AnalyticsEvents.FireMinisterEvent);
        _governmentWindow.Government!.FireMinister(ministryType);
        _governmentWindow.UpdateGovernmentUI();
    }
}
