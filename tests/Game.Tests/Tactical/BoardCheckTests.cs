/*
 * Checks that BattleRules.Check accepts a sound board and names what is wrong with a spoilt one.
 * Each case starts from the same good board of 9 by 5 cells, spoils one thing in it or in the
 * rules, and looks for a piece of the expected message; an empty piece means that no problem at
 * all may be reported.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Tools;

namespace Kestrava.Game.Tests.Tactical;

public class BoardCheckTests : BattleTest
{
    [Theory]
    [InlineData("good", "")]
    [InlineData("few start cells", "must have 5 start cells")]
    [InlineData("unequal sides", "different numbers of start cells")]
    [InlineData("unequal distance", "equally far from their edges")]
    [InlineData("island", "cannot be reached")]
    [InlineData("deep river", "points of the slowest unit")]
    [InlineData("unknown ground", "no ground is called")]
    [InlineData("woods at the start", "not on plain ground")]
    public void Boards_on_which_a_battle_would_go_wrong_are_refused(string case_, string problem)
    {
        // Read afresh instead of using the shared Rules, since the cases overwrite boards and
        // costs.
        var rules = DataFiles.Read<BattleConfig>("battles.json");
        var board = rules.boards[0];
        board.ground = [.. Enumerable.Repeat(new string('.', 9), 5)];
        board.start = ["a.......A", "b.......B", "c+.....*C", "d.......D", "e.......E"];
        switch (case_)
        {
            case "few start cells": board.start[4] = "........."; break;
            case "unequal sides": board.start[4] = "e........"; break;
            // E now stands one cell from its edge, while e stands right at the other.
            case "unequal distance": board.start[4] = "e......E."; break;
            // Blanks on both sides and below cut off the cell in column 4 of row 0.
            case "island": board.ground[0] = "... . ..."; board.ground[1] = "...   ..."; break;
            // The slowest unit, passed to Check below, has 2 points and could never pay 3.
            case "deep river": rules.grounds.Find(ground => ground.cellType == CellType.River)!.MovementCost = 3; break;
            case "unknown ground": board.ground[2] = "....?...."; break;
            case "woods at the start": board.ground[0] = "f........"; break;
        }
        var report = new DataReport();
        BattleRules.Check(rules, [new ArmyStaticData { armyBaseUnit = Soldiers(movement: 2) }], report);

        if (problem.Length == 0)
            Assert.Empty(report.Problems);
        else
            Assert.Contains(report.Problems, found => found.Contains(problem, StringComparison.Ordinal));
    }
}
