using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country.Research;
using Kestrava.Game.Map;
using Kestrava.Game.Ui.Framework.Widgets;

namespace Kestrava.Game.Ui.Country.Research;

/// <summary>The technologies of one branch in the research window, which says what happens when they are pressed.</summary>
public sealed class TechTreeTypePanel(Component window, TechTree techTree, ITimeService timeService, IStaticDataService staticDataService)
{
    public required Action<Tech> ShowTechInfo { get; init; }

    public required Action<ArmyUnit> ShowUnitInfo { get; init; }

    public required Action ShowYearProducedPopUp { get; init; }

    public RowList<Tech> teches { get; } = new(window);

    internal TechTree TechTree => techTree;

    internal ITimeService TimeService => timeService;

    internal IStaticDataService StaticData => staticDataService;

    /// <summary>Shows a branch; of weapons, those of the doctrine.</summary>
    public void OpenAndUpdateData(TechType techType, Doctrine doctrine) => teches.Fill(
        staticDataService.TechTreeConfigList.Where(tech => tech.techType == techType && tech.IsFor(doctrine)),
        (row, tech) => row.Init(tech, this));

    /// <summary>To be called when a research has started or ended.</summary>
    public void UpdateTechData()
    {
        foreach (var tech in teches)
            tech.UpdatedTechInfo();
    }

    public void UnClickeTechs() => teches.Selected = null;

    internal void Select(Tech tech)
    {
        teches.Selected = tech;
        ShowTechInfo(tech);
    }
}
