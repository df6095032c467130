using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>Puts lists into a random order, every order equally likely.</summary>
public static class ShaffleService
{
    public static void Shuffle<T>(IList<T> list)
    {
        for (var last = list.Count - 1; last > 0; last--)
        {
            var other = Dice.Rules.Range(0, last + 1);
            (list[last], list[other]) = (list[other], list[last]);
        }
    }
}
