/*
 * Lists generals beside the army window in two tabs and gives the chosen one to the selected army.
 * Open sets the window that the rest depends on and draws the generals for hire if none are left;
 * OpenGeneralMenu then fills the rows from them or from the country's own. A press leads to
 * Choose, which asks first if gold is to be spent, and on to Take, which tests the conditions
 * again, pays, removes the general from his list and assigns him.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Country;

/// <summary>A general as the player sees him.</summary>
public sealed record GeneralCard(General Who)
{
    public string Name => Who.name;

    public Sprite Portrait => new(SpriteCategory.Person, Who.idImage);

    public int Stars => Who.GetStarsCount();

    /// <summary>
    /// The part of the experience after the point: 2.25 gives 0.25.
    /// </summary>
    public float StarProgress => Who.experience % 1;
}

/// <summary>The generals beside an army: three for hire, the same until all are taken, and those who wait at home.</summary>
public sealed partial class GeneralSelection : Component
{
    private const int GeneralsForHire = 3;
    /// <summary>
    /// Counts the first draw as well, so at most 29 more follow it.
    /// </summary>
    private const int MostAttempts = 30;

    private static readonly LocalizedText _generalSuccessBoughtSuccess = new("general.hired");
    private static readonly LocalizedText _doYouHire = new("person.hireQuestion");
    private static readonly LocalizedText _notEnoughGoldString = new("resource.notEnough.Gold");

    /// <summary>
    /// Keeps the offer between openings. Take removes whoever is hired, so after one hire two
    /// remain, and three new ones are drawn at the next Open after the last has gone.
    /// </summary>
    private readonly List<General> _headquaterGenerals = [];

    /// <summary>
    /// Set by Open. Player, the prices and the hiring read the world through it, so none of them
    /// can be used earlier.
    /// </summary>
    private ItemActionWindow _window = null!;

    public GeneralSelection()
    {
        Entries = new RowList<GeneralSlotUI>(this);
        RecruitmentTab = new AnimatedButton(this, () => OpenGeneralMenu(isStaff: false));
        StaffTab = new AnimatedButton(this, () => OpenGeneralMenu(isStaff: true));
        CloseButton = new AnimatedButton(this, Hide);
    }

    public RowList<GeneralSlotUI> Entries { get; }

    public AnimatedButton RecruitmentTab { get; }

    public AnimatedButton StaffTab { get; }

    public AnimatedButton CloseButton { get; }

    [ObservableProperty]
    public partial bool IsShown { get; private set; }

    /// <summary>The own generals are listed, not those for hire.</summary>
    [ObservableProperty]
    public partial bool IsStaffShown { get; private set; }

    private MapGameController Player => _window.World.Player;

    public void Open(ItemActionWindow window)
    {
        _window = window;
        if (_headquaterGenerals.Count == 0)
            GenerateHeadquaterGenerals();
        IsShown = true;
        OpenGeneralMenu(isStaff: false);
    }

    public void Hide() => IsShown = false;

    private void OpenGeneralMenu(bool isStaff)
    {
        IsStaffShown = isStaff;
        // Each row remembers which list it came from, since isStaff decides in Take whether gold
        // is due and where the general is removed. Own generals get no price, whatever their price
        // field holds.
        Entries.Fill(isStaff ? Player.army.generals.ToList() : _headquaterGenerals, (row, general) => row.Init(general, isStaff ? null : PriceOf(general), () => Choose(general, isStaff)));
    }

    private void GenerateHeadquaterGenerals()
    {
        for (var i = 0; i < GeneralsForHire; i++)
            _headquaterGenerals.Add(RecruitStranger());
    }

    /// <summary>Somebody with another face than the country's generals, who may come from a saved game. Faces are few, so this only goes as far as they reach.</summary>
    private General RecruitStranger()
    {
        var forces = Player.army;
        // Gathers the faces of commanders in all three branches and of the generals waiting at
        // home. An army without a commander adds a null.
        var faces = forces.LandArmy.Concat(forces.Airplanes).Concat(forces.Ships).Select(army => army.Commander)
            .Concat(forces.generals).Select(general => general?.idImage).ToHashSet();
        var stranger = General.Recruit(_window.World.StaticData, Player.countryConfig);
        // Draws again while the face is taken. The limit keeps this from running forever when no
        // face is free; the last one drawn is then accepted, even with a known face.
        for (var attempt = 1; attempt < MostAttempts && faces.Contains(stranger.idImage); attempt++)
            stranger = General.Recruit(_window.World.StaticData, Player.countryConfig);
        return stranger;
    }

    /// <summary>
    /// A price of zero or less gives no price slot. Gold equal to the price is enough: with a price
    /// of 80, 79 is short and 80 is not.
    /// </summary>
    private ResourceSlotUI? PriceOf(General general) =>
        general.price > 0 ? ResourceSlotUI.Of(CurrencyType.Gold, general.price) with { IsShort = _window.World.GameData.Gold < general.price } : null;

    /// <summary>Asks before gold is spent. The country's own generals come for nothing.</summary>
    private void Choose(General general, bool isStaff)
    {
        // Too little gold skips the question as well, because Take refuses it with a message;
        // asking first would offer a purchase that cannot be made.
        if (isStaff || _window.World.GameData.Gold < general.price)
        {
            Take(general, isStaff);
            return;
        }
        var card = new GeneralCard(general);
        UIPopupController.ShowSmallPopUp(PopUpMessage.Ask(string.Format(_doYouHire[Languages.OfPlayer], card.Name), () => Take(general, isStaff)) with
        {
            Speaker = new Speaker(card.Name, "", card.Portrait),
            Price = general.price,
        });
    }

    private void Take(General general, bool isStaff)
    {
        var gameData = _window.World.GameData;
        // Tested again because the gold may have changed while the question was open.
        if (!isStaff && gameData.Gold < general.price)
        {
            UIPopupController.ShowSmallPopUp(PopUpMessage.Info(_notEnoughGoldString[gameData.gameLanguage]));
            return;
        }
        // Must come before the payment: if the army has died or been deselected meanwhile, no gold
        // is taken and the general stays in his list.
        if (_window.selectedArmy is not { IsAlive: true } army)
            return;
        if (isStaff)
        {
            Player.army.generals.Remove(general);
        }
        else
        {
            FirebaseInit.LogEvent(AnalyticsEvents.BuyGeneralEvent);
            gameData.ChangeGold(general.price, false);
            ClientMusicPlayer.PlayBuySlotSound();
            _headquaterGenerals.Remove(general);
        }
        // The general is assigned before the window updates, so that it shows the new commander.
        // The rows are not filled again here, as the panel hides and the next Open does that.
        army.AssignGeneral(general);
        _window.UpdateArmyGeneral();
        UIPopupController.ShowSmallPopUp(PopUpMessage.Info(_generalSuccessBoughtSuccess[gameData.gameLanguage]));
        Hide();
    }
}

/// <summary>A general who can take command.</summary>
public sealed class GeneralSlotUI : Row
{
    public GeneralCard General { get; private set; } = null!;

    /// <summary>Nothing for the country's own.</summary>
    public ResourceSlotUI? Price { get; private set; }

    public AnimatedButton TakeButton { get; private set; } = null!;

    public void Init(General general, ResourceSlotUI? price, Action take)
    {
        General = new GeneralCard(general);
        Price = price;
        TakeButton = new AnimatedButton(this, take);
    }
}
