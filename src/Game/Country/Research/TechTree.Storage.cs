using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>The way into a saved game and back. What technologies have changed elsewhere is stored where it works.</summary>
public sealed partial class TechTree
{
    public TechTreeData ToSaveData() => new()
    {
        researchTechTimeCoef = ResearchTechTimeCoef.Value,
        researchedTechologiesCount = researchedTechsId.Count,
        researchedTechIds = [.. researchedTechsId],
        researchingTechs = [.. researchingTeches.Select(research => research.ToSaveData())],
    };

    /// <summary>Call it after <see cref="Init"/>, whose first technologies it forgets.</summary>
    public void InitFromSaveData(TechTreeData data)
    {
        ResearchTechTimeCoef.Value = data.researchTechTimeCoef;
        researchedTechsId.Clear();
        foreach (var id in data.researchedTechIds)
            Record(id);
        researchSlotTechModificartor = _world.StaticData.TechTreeConfigList
            .Count(tech => tech.modificatorTechType == ModificatorTechType.AddTechSlot && IsTechResearched(tech.techId));
        foreach (var stored in data.researchingTechs)
        {
            if (_world.StaticData.TechTreeConfigList.FirstOrDefault(tech => tech.techId == stored.techId) is not { } technology)
                continue;
            var research = new ResearchingTech(this, technology, _world.Time, stored.days, stored.day);
            researchingTeches.Add(research);
            research.Start();
        }
    }
}
