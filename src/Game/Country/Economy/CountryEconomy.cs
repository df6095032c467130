using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>
/// The resources of one country. Whatever gives or takes some goes through the Change operations, which keep them in
/// bounds and tell the country when it is bankrupt. What a month brings is worked out by <see cref="IResourceCalculator"/>.
/// </summary>
public sealed partial class CountryEconomy
{
    /// <summary>The name under which the map remembers a country's money.</summary>
    public const string MONEY = "Money";

    private const float BotStartMoney = 200;
    private const float PlayerStartMoney = 100;
    private const float BotStartPower = 10;
    private const float PlayerStartPower = 50;
    private const float StartInfluence = 20;

    /// <summary>The population by which a rebel movement, which has no land, finds its first recruits.</summary>
    private const float RebelPopulation = 100;

    private ICountry _country = null!;
    private GameWorld _world = null!;
    private GameComplicationData _difficulty = null!;

    /// <summary>0 to 100: the mean of its provinces.</summary>
    public ResourceValue Stability { get; } = new(0, "Stability");

    /// <summary>The stability as a share of the highest.</summary>
    public float Stability01 => Math.Clamp(Stability.Value / MaxShare, 0, 1);

    /// <summary>The treasury. It may be in debt.</summary>
    public ResourceValue Money { get; } = new(0, MONEY);

    /// <summary>In thousands.</summary>
    public ResourceValue Population { get; } = new(0, "Population");

    /// <summary>The player's product of a year, in billions of dollars.</summary>
    public ResourceValue Gdp { get; } = new(0, "GDP");

    /// <summary>The factor on prices and upkeep; never below 1.</summary>
    public ResourceValue Inflation { get; } = new(0, "Inflation");

    /// <summary>The men who are free for new units.</summary>
    public ResourceValue Recruit { get; } = new(0, "Recruit");

    /// <summary>What diplomacy is paid with; 0 to 100.</summary>
    public ResourceValue Power { get; } = new(0, "Power");

    /// <summary>0 to 100.</summary>
    public ResourceValue DiplomaticInfluence { get; } = new(0, "Prestige");

    /// <summary>The factor, 0 to 1, on the days that a building takes.</summary>
    public ResourceValue ConstructionBuildTimeCoef { get; } = new(0, "ConstructionBuildTimeUpCoef");

    // What the last month has changed; for the player, what the next one will
    public ResourceValue PlaneStability { get; } = new(0, "PlaneStability");

    public ResourceValue PlaneMoneyIncome { get; } = new(0, "PlaneMoneyIncome");

    public ResourceValue PlaneGoldIncome { get; } = new(0, "PlaneGoldIncome");

    public ResourceValue PlanePopulation { get; } = new(0, "PlanePopulation");

    /// <summary>In billions of dollars, as <see cref="Gdp"/>; 0 until there are two months to compare.</summary>
    public ResourceValue PlaneGdp { get; } = new(0, "PlaneGDP");

    public ResourceValue PlaneRecruit { get; } = new(0, "PlaneArmyReserves");

    public ResourceValue PlanePower { get; } = new(0, "PlanePower");

    /// <summary>What a computer country keeps in hand before it spends.</summary>
    public float minimalMoneyInBudjetNeeded10monthIncome { get; internal set; } = 50;

    // The faith and way of life of most people, each with its share in percent
    public ReligionType dominantReligion { get; internal set; } = ReligionType.Christianity;

    public float dominantReligionPercentage { get; internal set; } = 100;

    public CultureType dominantCulture { get; internal set; } = CultureType.Western;

    public float dominantCulturePercentage { get; internal set; } = 100;

    /// <summary>The most that the reserve can hold. Even the smallest country has room for the one recruit that a unit takes.</summary>
    public float MaxRecruit => MathF.Max(
        Population.Value * _difficulty.maxArmyReservesPercentOfPopulation * 0.01f * _country.army.armyLimitKumulativeModificator, 1);

    /// <summary>Gives the country what it starts with. A saved game then puts its own values in their place.</summary>
    public void InitEconomy(ICountry country, GameWorld world, bool isSave)
    {
        (_country, _world) = (country, world);
        _difficulty = world.GameData.GameComplicationData;

        if (!country.isRebel)
            Population.Value = country.countryConfig.CountryPopulation;
        ConstructionBuildTimeCoef.Value = _difficulty.startConstructionBuildTimeCoef;
        Inflation.Value = 1;
        DiplomaticInfluence.Value = StartInfluence;
        AddStartRecruits();
        if (isSave)
            return;

        var status = country.countryConfig.diplomaticInfluenceStatus;
        if (status != DiplomaticInfluenceStatus.IsolatedState && world.StaticData.GetCountryInfluenceStatus(status) is { } step)
            DiplomaticInfluence.Value = step.requireDiplomaticInfluenceInfluence - 10;
        Stability.Value = country.IsPlayer ? _difficulty.playerStartStability : _difficulty.enemyStartStability;
        Money.Value = country.IsPlayer ? PlayerStartMoney : country.isRebel ? world.StaticData.CountryRebelConfigs.startMoney : BotStartMoney;
        Power.Value = country.IsPlayer ? PlayerStartPower : BotStartPower;
    }

    /// <summary>Fills the treasury of a new game by what the country earns.</summary>
    public void SetStartMoney()
    {
        var months = _country.IsPlayer ? _difficulty.playerStartGameMoneyInYearIncomeKoef : _difficulty.enemyStartGameMoneyInYearIncomeKoef;
        var money = Math.Clamp(_world.ResourceCalculator.GetCountryMonthIncome(_country) * months, 30, 400);
        Money.Value = _country.isRebel ? money / 2 : money;
    }

    private void AddStartRecruits()
    {
        var population = _country.isRebel ? RebelPopulation : Population.Value;
        var reserve = population * _difficulty.maxArmyReservesPercentOfPopulation;
        ChangeRecruit(_country.IsPlayer ? MathF.Max(reserve * 0.001f, 1) : reserve * 0.005f, true);
    }
}
