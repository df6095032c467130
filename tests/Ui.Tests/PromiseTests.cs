using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Country;
using Kestrava.Ui.Diplomacy;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Store;

namespace Kestrava.Ui.Tests;

/// <summary>
/// Presses all that shows a price or a promise, and compares what the player has read with what he loses and gets. New acts,
/// events, buildings, units and goods join by themselves; a new window that sells something takes a line in <see cref="Places"/>.
/// </summary>
public sealed partial class PromiseTests : GameTest
{
    private const int MostQuestions = 4;

    /// <summary>They are no resource of a country. This one is in no price.</summary>
    private const ResourceType Badges = ResourceType.GDP;

    /// <summary>Influence changes by parts that no counter shows.</summary>
    private const float LeastSeen = 1;

    /// <summary>What is paid in a battle, in the menu or month by month, and what only tells of a reward to come.</summary>
    private static readonly string[] _elsewhere =
    [
        "BattlePopUp.UpDamagePrice",
        "TurnBaseGUIWindow.UpDamagePrice",
        "DailyRewardUISlot.Amount",
        "PersonCard.Salary",
        "MediumPopUp.Gift",
        "ShortBreak.Reward",
        "TaskPopUp.Rewards",
    ];

    private readonly MapGameController _player;
    private readonly Province _home;
    private readonly List<string> _faults = [];
    private readonly HashSet<string> _seen = [];

    /// <summary>How the player stands with others before he does anything.</summary>
    private Dictionary<CountryReletion, int> _standing = [];

    public PromiseTests()
    {
        _player = StartGame();
        Run(3);
        // Who has every rank gets no gold for a new one in between.
        Get<IGameData>().xP.Value = 1e6f;
        _home = _player.provinces.MaxBy(province => province.Population.Value)!;
        Window<TimeWindow>().OnPause();
        // Nobody comes to help, so that a war costs what the price says.
        foreach (var record in Partner.diplomaticReletions.countryReletions.ToList())
            Partner.diplomaticReletions.ForgetTreaties(record.countryConfig.CountryIndex);
        Partner.diplomaticReletions.SignPact(Finland, 0);
        PutArmy(Partner, units: 10);
    }

    private static CountryAI Partner => ComputerCountry(Sweden);

    [Fact]
    public void What_is_shown_is_what_is_taken_and_given()
    {
        foreach (var place in Places())
            TryAll(place);

        // What nobody has pressed may promise anything.
        _faults.AddRange(new[] { typeof(WindowBase).Assembly, typeof(PopUp).Assembly }
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.IsAssignableTo(typeof(Component)))
            .SelectMany(PriceTag.FindPrices)
            .Select(NameOf)
            .Except(_seen)
            .Except(_elsewhere)
            .Select(name => $"{name} is shown nowhere on this tour."));
        Assert.True(_faults.Count == 0, string.Join("\n", _faults));
    }

    [Fact]
    public void A_minister_changes_the_treasury_by_what_his_card_says()
    {
        var government = new SceneObject("Cabinet").AddComponent<GovernmentWindow>();
        government.Open();
        foreach (var post in Enum.GetValues<MinistryType>().Take(4))
        {
            for (var number = 0; Invite(post) is var applicants && number < applicants.Count; number++)
            {
                var card = applicants[number].Person;
                var (name, shown) = (card.PersonName, Change().Match(card.Gain).Value);
                if (shown.Length == 0)
                    shown = card.Salary is { } salary ? $"-{salary.Amount.Split(' ')[0]}" : "0";
                var before = GetBalance();
                Press(applicants[number].HireButton);
                Press(MessageBox.AcceptButton);
                Assert.Equal((name, shown), (name, (GetBalance() - before).ToString("+0.##;-0.##;0", CultureInfo.InvariantCulture)));
            }
        }

        RowList<PersonSlotUI> Invite(MinistryType post)
        {
            if (_player.government.allMinistersList[(int)post].IsMinister)
                _player.government.FireMinister(post);
            government.OpenPersonalSelectionWindow(post);
            return government.PersonalSelection.Persons;
        }

        float GetBalance() => _player.Services.ResourceCalculator.GetCountryIncomeBalance(_player);
    }

    /// <summary>Goes to a place as often as it has prices, and pays each of them.</summary>
    private void TryAll(Place place)
    {
        for (var (number, count) = (0, 1); number < count; number++)
        {
            Prepare(place.Bind);
            var before = Count();
            place.Open();
            Run(0.1f);
            var tags = PriceTag.FindAll().Where(tag => tag.Holder is not DiplomacyWindow).ToList();
            count = tags.Count;
            if (number >= count)
                return;
            if (!tags[number].IsClosed)
                Try($"{place.Name}, {tags[number]}", tags[number], before);
        }
    }

    private void Try(string name, PriceTag tag, Dictionary<ResourceType, float> before)
    {
        _seen.Add(NameOf(tag.Property));
        var promised = Read(tag);
        if (!IsForm(tag.Holder))
            Press(tag.Button);
        // Some acts have a form to be filled in, which shows the price again.
        if (PriceTag.FindAll().FirstOrDefault(next => IsForm(next.Holder) && next.Amounts.SequenceEqual(tag.Amounts)) is { } form)
        {
            foreach (var (resource, amount) in Fill(form.Holder))
                promised[IconOf(resource)] = [Write(resource, amount)];
            if (form.IsClosed)
                return;
            _seen.Add(NameOf(form.Property));
            foreach (var (icon, changes) in Read(form))
                promised[icon] = changes;
            Press(form.Button);
        }
        for (var question = 0; question < MostQuestions && MessageBox is { IsActiveAndEnabled: true, IsInformative: false }; question++)
            Press(MessageBox.AcceptButton);
        if (tag.IsReward)
            AwaitBreak();

        var after = Count();
        foreach (var resource in after.Keys)
        {
            var change = Write(resource, after[resource] - before[resource]);
            if (promised.TryGetValue(IconOf(resource), out var expected) ? !expected.Contains(change) : IsMeans(resource) && after[resource] - before[resource] <= -LeastSeen)
                _faults.Add($"{name}: {resource} {change}, shown {(expected is null ? "nothing" : string.Join(" or ", expected))}");
        }
    }

    /// <summary>Some rewards ask for a rest first.</summary>
    private static void AwaitBreak()
    {
        Run(0.5f);
        GameLoop.StepUntil(() => Scenes.Find<ShortBreak>() is null, 15);
        Run(0.5f);
    }

    private static bool IsForm(Component holder) => holder is DiplomacyWindow { Page: not DiplomacyPage.Acts } or PlayerUltimatumWindow or CreateCountryWindow or PackPopUp;

    /// <summary>What the player reads: by the icon of a thing, how it may change.</summary>
    private Dictionary<string, string[]> Read(PriceTag tag)
    {
        var promised = new Dictionary<string, string[]>();
        foreach (var amount in tag.Amounts.Where(amount => !amount.IsOnlyNeeded))
            promised[amount.Icon!.Key] = [amount.Amount[0] is '+' or '-' ? amount.Amount : $"{(tag.IsReward ? "+" : "-")}{amount.Amount}"];
        foreach (var effect in tag.Effects.Where(effect => effect.Icon is not null))
            promised[effect.Icon!.Key] = [effect.Change];
        if (tag.Holder is ShopSlotUI { Title: var title } && int.TryParse(title, out var goods))
            promised[IconOf(title[0] == '+' ? ResourceType.Money : ResourceType.Gold)] = [$"+{goods}"];
        var relations = RelationLine().Match(tag.Words.Replace('−', '-')).Value;
        if (relations.Length > 0)
        {
            string[] unchanged = tag.Words.Contains("Chances of success") ? ["0"] : [];
            promised[IconOf(ResourceType.CountryRealtion)] = [.. Change().Matches(relations).Select(match => match.Value), .. unchanged];
        }
        return promised;
    }

    /// <summary>What the player has of all that can be shown.</summary>
    private Dictionary<ResourceType, float> Count() => Enum.GetValues<ResourceType>().Where(type => type != ResourceType.Day).ToDictionary(type => type, type => type switch
    {
        // Land that comes or goes has a stability of its own.
        ResourceType.Stability => _home.Stability.Value,
        ResourceType.Population => (float)_player.provinces.Sum(province => (double)province.Population.Value),
        ResourceType.Inflation => 100 * _player.countryEconomy.Inflation.Value,
        ResourceType.XP => _player.army.LandArmy.Sum(army => army.armyExperience + (army.Commander?.experience ?? 0)),
        ResourceType.CountryRealtion => _player.diplomaticReletions.countryReletions.Select(record => record.relationIndex - _standing.GetValueOrDefault(record, record.relationIndex)).MaxBy(Math.Abs),
        Badges => Get<IGameData>().badge.Value,
        _ => _player.countryEconomy.GetAmount(type),
    });

    private bool IsMeans(ResourceType type) => type is Badges or ResourceType.CountryRealtion || _player.countryEconomy.GetAmount(type) != 0;

    private static string Write(ResourceType type, float change) => ChoiceEffect.Of("", type, Figures.Round(change, 2)).Change;

    [GeneratedRegex("Relations [+-].*")]
    private static partial Regex RelationLine();

    [GeneratedRegex(@"[+-][\d.]+")]
    private static partial Regex Change();

    private static string NameOf(MemberInfo property) => $"{property.DeclaringType!.Name}.{property.Name}";

    private static string IconOf(ResourceType type) => type == Badges ? "icon_badge" : Get<IStaticDataService>().GetResourceConfig(type)!.resourceSprite!.Key;
}
