using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Tests.Framework;

public sealed class WidgetTests : GameTest
{
    [Fact]
    public void A_row_list_selects_one_row_and_ends_the_rows_it_replaces()
    {
        var host = new SceneObject("Window").AddComponent<Line>();
        var rows = new RowList<Line>(host);
        rows.Fill(["a", "b"], (row, text) => row.Text = text);
        var (first, second) = (rows[0], rows[1]);

        rows.Selected = first;
        rows.Selected = second;
        Assert.Equal((false, true), (first.IsSelected, second.IsSelected));

        rows.Fill(["c"], (row, text) => row.Text = text);
        Assert.Null(rows.Selected);
        Assert.False(first.IsAlive || second.IsAlive);
        Assert.Equal("c", Assert.Single(rows).Text);
    }

    [Fact]
    public void A_button_whose_window_closed_under_the_press_works_again_when_that_opens()
    {
        var host = new SceneObject("Window").AddComponent<Line>();
        var presses = 0;
        var button = new AnimatedButton(host, () => presses++);
        button.Press();
        Run(0.1f);
        host.Owner.SetActive(false);
        Run(1);
        host.Owner.SetActive(true);
        Assert.Equal((0, 1f), (presses, button.Scale));

        button.Press();
        button.Press();
        Run(1);
        Assert.Equal(1, presses);
    }

    [Fact]
    public void A_progress_slot_stops_listening_at_the_end_and_with_its_row()
    {
        var building = new EventList<float>();
        var finished = 0;
        var slot = new SceneObject("Row").AddComponent<ProgressSlot>();

        slot.Follow(building, 0.1f, () => finished++, end: 0.98f);
        building.Raise(0.579f);
        Assert.Equal("57%", slot.Percent);
        building.Raise(0.98f);
        building.Raise(1);
        Assert.Equal((1, false), (finished, slot.IsShown));

        slot.Follow(building, 0, () => finished++);
        slot.Owner.Destroy();
        building.Raise(1);
        Assert.Equal(1, finished);
    }

    [Fact]
    public void Two_modifiers_of_one_kind_keep_a_strength_each()
    {
        StartToMenu();
        var badges = new RowList<ModificatorSlotUI>(new SceneObject("Window").AddComponent<Line>());
        var elements = new[] { 0.05f, 0.1f }.Select(value => new ModificatorElement { modificatorType = ModificatorType.UpStability, value = value });
        ModificatorSlotUI.ShowAll(badges, elements, isBuildingInfo: false);
        Assert.Equal(["5%", "10%"], badges.Select(badge => badge.ValueText));
    }

    [Theory]
    [InlineData(ModificatorType.UpPower, 15, true, "15")]
    [InlineData(ModificatorType.UpPower, 0.25, false, "25%")]
    [InlineData(ModificatorType.UpRecruit, 1, true, "1")]
    [InlineData(ModificatorType.UpStability, 0.25, true, "0.25")]
    [InlineData(ModificatorType.UpProvinceDevelopment, 30, true, "3")]
    [InlineData(ModificatorType.UpProvinceDevelopment, 0.5, false, "50%")]
    [InlineData(ModificatorType.DownPopulation, -0.05, true, "-5%")]
    [InlineData(ModificatorType.UpTaxIncome, 0.15, false, "15%")]
    public void A_modifier_is_written_by_its_kind_and_place(ModificatorType type, float value, bool isBuildingInfo, string text) =>
        Assert.Equal(text, ModificatorSlotUI.Write(new ModificatorElement { modificatorType = type, value = value }, isBuildingInfo));

    [Theory]
    [InlineData(99, RelationMood.Bad)]
    [InlineData(100, RelationMood.Fair)]
    [InlineData(150, RelationMood.Fair)]
    [InlineData(151, RelationMood.Good)]
    public void Relations_have_three_moods(float relation, RelationMood mood) => Assert.Equal(mood, RelationMoods.Of(relation));

    [Theory]
    [InlineData(1.96, "2.0", "1")]
    [InlineData(2, "2", "2")]
    [InlineData(-7.25, "-7.2", "-7")]
    [InlineData(0.05, "0.0", "0")]
    [InlineData(56.999996f, "57", "57")]
    public void Figures_round_halves_to_the_even_neighbour(float value, string rounded, string whole) =>
        Assert.Equal((rounded, whole), (Figures.Rounded(value, 1), Figures.Whole(value)));

    [Theory]
    [InlineData(12345.6, "12.3k")]
    [InlineData(1000, "1k")]
    [InlineData(999.9, "999")]
    [InlineData(-20.5, "-20.5")]
    public void Money_is_written_short(float value, string text) => Assert.Equal(text, Figures.Money(value));

    private sealed class Line : Row
    {
        public string Text { get; set; } = "";
    }
}
