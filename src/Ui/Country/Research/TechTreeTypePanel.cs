using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Country;

/// <summary>The technologies of one branch as a tree that grows from left to right.</summary>
public sealed partial class TechTreeTypePanel(TechTreeWindow window) : ObservableObject
{
    [ObservableProperty]
    public partial string Title { get; private set; } = "";

    public RowList<Tech> teches { get; } = new(window);

    /// <summary>Grows whenever technologies have changed, for whoever draws the lines between them.</summary>
    [ObservableProperty]
    public partial int Changes { get; private set; }

    public void OpenAndUpdateData(TechType branch, IEnumerable<TechConfig> technologies)
    {
        Title = TechBranchSlotUI.NameOf(branch);
        teches.Fill(technologies, (row, technology) => row.Init(technology, window));
        Arrange();
        Changes++;
    }

    /// <summary>To be called when a research has started or ended.</summary>
    public void UpdateTechData()
    {
        foreach (var tech in teches)
            tech.UpdatedTechInfo();
        Changes++;
    }

    /// <summary>
    /// Gives each technology a column behind all that it builds on, and a line in the middle of what builds on it.
    /// </summary>
    private void Arrange()
    {
        var byId = teches.ToDictionary(tech => tech.techConfig.techId);
        foreach (var tech in teches)
            tech.Prerequisites = [.. tech.techConfig.connectedTechSkills.Where(byId.ContainsKey).Select(id => byId[id])];

        var children = teches.Where(tech => tech.Prerequisites.Count > 0).ToLookup(tech => tech.Prerequisites[0]);
        var freeLine = 0;
        foreach (var root in teches.Where(tech => tech.Prerequisites.Count == 0))
            Place(root, 0);

        void Place(Tech tech, int column)
        {
            tech.Column = column;
            foreach (var child in children[tech])
                Place(child, column + 1);
            tech.Line = children[tech].Any() ? (children[tech].First().Line + children[tech].Last().Line) / 2 : freeLine++;
        }
    }
}
