using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Ui.Hud;

/// <summary>What the country has, and what a month changes.</summary>
public sealed partial class HudUI
{
    private const float LargestShownChange = 1_000_000;
    private const float MostInfluence = 100;

    private readonly List<(EventList<float> Source, Action<float> Update)> _followed = [];

    private DiplomaticInfluenceStatus? _lastDiplomaticInfluenceStatus;

    public HudResource Money { get; }

    public HudResource Gdp { get; }

    public HudResource Recruit { get; }

    public HudResource Stability { get; }

    public HudResource Power { get; }

    public HudResource Influence { get; }

    public HudResource Gold { get; }

    private static void ShowChange(HudResource resource, float change)
    {
        var shown = Math.Clamp(change, -LargestShownChange, LargestShownChange);
        resource.Change.ShowChange(shown, Figures.Rounded(shown, 2));
    }

    private void FollowResources(CountryEconomy economy)
    {
        Follow(economy.Money, UpdateMoney);
        Follow(economy.PlaneMoneyIncome, UpdatePlaneMoneyIncome);
        Follow(economy.Gdp, UpdateGDP);
        Follow(economy.PlaneGdp, UpdatePlaneGDP);
        Follow(economy.DiplomaticInfluence, UpdateExperiance);
        Follow(economy.Stability, UpdateStability);
        Follow(economy.PlaneStability, UpdatePlaneStability);
        Follow(economy.Recruit, UpdateRecruit);
        Follow(economy.PlaneRecruit, UpdatePlaneRecruit);
        Follow(economy.Power, UpdatePower);
        Follow(economy.PlanePower, UpdatePlanePower);
        Follow(economy.PlaneGoldIncome, UpdatePlaneGold);
        Follow(Services.GameData.OnGoldChanged, Services.GameData.Gold, UpdateGold);
    }

    private void Follow(ResourceValue resource, Action<float> update) => Follow(resource.BeforeSetNewValue, resource.Value, update);

    private void Follow(EventList<float> source, float present, Action<float> update)
    {
        source.Add(UpdateIfFinite);
        _followed.Add((source, UpdateIfFinite));
        UpdateIfFinite(present);

        // A broken amount must not take the last sound one from the screen.
        void UpdateIfFinite(float value)
        {
            if (float.IsFinite(value))
                update(value);
            else
                Log.Warning($"{update.Method.Name} of the main screen got {value.ToString(CultureInfo.InvariantCulture)}.");
        }
    }

    private void UnfollowResources()
    {
        foreach (var (source, update) in _followed)
            source.Remove(update);
        _followed.Clear();
    }

    private void UpdateMoney(float value) => Money.Amount.Replace(Figures.Money(value));

    private void UpdatePlaneMoneyIncome(float value) => Money.Change.ShowChange(value, Figures.Short(Figures.Budget(value)));

    private void UpdateGDP(float value) => Gdp.Amount.Show(Figures.Rounded(value, 1) + "b");

    /// <summary>In most months nothing changes that could be seen.</summary>
    private void UpdatePlaneGDP(float value)
    {
        if (Figures.Round(value, 1) == 0)
            Gdp.Change.Show("");
        else
            Gdp.Change.ShowChange(value, Figures.Rounded(value, 1) + "b");
    }

    private void UpdateStability(float value) => Stability.Amount.Replace(Figures.Whole(value));

    private void UpdatePlaneStability(float value) => ShowChange(Stability, value);

    private void UpdateRecruit(float value) =>
        Recruit.Amount.Replace(Figures.Recruits(value, Services.ResourceCalculator.GetMostArmyUnits(_mapGameController!.CountryIndex)));

    private void UpdatePlaneRecruit(float value) => Recruit.Change.Show(Figures.Rounded(value, 2));

    private void UpdatePower(float value) => Power.Amount.Replace(Figures.Whole(value));

    private void UpdatePlanePower(float value) => Power.Change.Show(Figures.Rounded(value, 1));

    private void UpdateGold(float value) => Gold.Amount.Replace(Figures.Rounded(value, 1));

    private void UpdatePlaneGold(float value) => Gold.Change.Show(Figures.Trimmed(value, 2));

    private void UpdateExperiance(float value)
    {
        var influence = Math.Clamp(Figures.Round(value, 0), 0, MostInfluence);
        Influence.Amount.Replace(Figures.Whole(influence));
        if (Services.StaticData.GetCountryInfluenceStatusByInfluence(influence) is not { } status || status.type == _lastDiplomaticInfluenceStatus)
            return;
        _lastDiplomaticInfluenceStatus = status.type;
        Influence.Icon = Services.StaticData.GetImage(SpriteCategory.UI, status.imageId) ?? Influence.Icon;
    }
}
