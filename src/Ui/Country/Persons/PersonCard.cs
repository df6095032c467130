using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>A politician at a glance: face and name, character, what they change in the country and what they earn.</summary>
public sealed partial class PersonCard : Component
{
    private static readonly LocalizedText _monthlySalary = new("person.monthlySalary");
    private static readonly LocalizedText _salary = new("person.salary");
    private static readonly LocalizedText _gain = new("person.gain");

    public PersonCard()
    {
        SalaryHintButton = HintButton.Create(this, _monthlySalary, 3);
        Traits = new RowList<BaseIconView>(this);
        Modificators = new RowList<ModificatorSlotUI>(this);
    }

    /// <summary>Nothing on an empty card.</summary>
    public PoliticPerson? Person { get; private set; }

    [ObservableProperty]
    public partial string PersonName { get; private set; } = "";

    [ObservableProperty]
    public partial Sprite? Portrait { get; private set; }

    /// <summary>Nothing for those who work for free.</summary>
    [ObservableProperty]
    public partial ResourceSlotUI? Salary { get; private set; }

    public AnimatedButton SalaryHintButton { get; }

    /// <summary>What the treasury gains or loses by somebody who changes its income, his pay included; else empty.</summary>
    [ObservableProperty]
    public partial string Gain { get; private set; } = "";

    [ObservableProperty]
    public partial bool IsLoss { get; private set; }

    public RowList<BaseIconView> Traits { get; }

    public RowList<ModificatorSlotUI> Modificators { get; }

    /// <summary>Shows a person, or an empty card, and what he means to the player's treasury.</summary>
    public void Show(PoliticPerson? person, MapGameController? player)
    {
        Show(person);
        var gain = person is null ? null : player?.Services.ResourceCalculator.GetMonthGainOf(player, person);
        Gain = gain is null ? "" : string.Format(CultureInfo.InvariantCulture, _gain[Languages.OfPlayer], Texts.Signed(Figures.Round(gain.Value, 2).ToString("+0.##;-0.##;0", CultureInfo.InvariantCulture)));
        IsLoss = gain < 0;
    }

    /// <summary>Shows a person, or an empty card.</summary>
    public void Show(PoliticPerson? person)
    {
        var staticData = AllServices.Container.Get<IStaticDataService>();
        Person = person;
        PersonName = person?.name ?? "";
        Portrait = person is null ? null : staticData.GetImage(SpriteCategory.Person, person.idImage);
        Salary = person is { maintancePerMonth: > 0 } ? WriteSalary(person) : null;
        SalaryHintButton.IsVisible = Salary is not null;
        Traits.Fill(person?.visibleTraits ?? [], (icon, trait) => icon.Init(staticData.GetLeaderTrait(trait)!, LeaderTraitEffects.GetInfo(trait)));
        ModificatorSlotUI.ShowAll(Modificators, person?.modificatorElements ?? [], isBuildingInfo: false);
    }

    /// <summary>Asks whether he is to be hired, with what he costs and what he changes.</summary>
    public void AskToHire(LocalizedText question, Action accept) =>
        Ask(string.Join('\n', [Write(question), .. DescribeSalary(), .. Modificators.Select(modificator => modificator.Line)]), accept);

    private IEnumerable<string> DescribeSalary()
    {
        if (Person is not { maintancePerMonth: > 0 } person)
            yield break;
        var currency = person.currenceMaintancePerMonth;
        var name = AllServices.Container.Get<IStaticDataService>().GetResourceName(currency == CurrencyType.Gold ? ResourceType.Gold : ResourceType.Money);
        yield return $"{_monthlySalary[Languages.OfPlayer]}: {ResourceSlotUI.Of(currency, person.maintancePerMonth).Amount} ({name})";
    }

    /// <summary>Asks about the person before something is done that the player may regret.</summary>
    public void Ask(LocalizedText question, Action accept) => Ask(Write(question), accept);

    private string Write(LocalizedText question) => string.Format(CultureInfo.InvariantCulture, question[Languages.OfPlayer], PersonName);

    private void Ask(string text, Action accept) =>
        UIPopupController.ShowSmallPopUp(PopUpMessage.Ask(text, accept) with { Speaker = new Speaker(PersonName, "", Portrait) });

    private static ResourceSlotUI WriteSalary(PoliticPerson person)
    {
        var salary = ResourceSlotUI.Of(person.currenceMaintancePerMonth, person.maintancePerMonth);
        return salary with { Amount = string.Format(_salary[Languages.OfPlayer], salary.Amount) };
    }
}
