namespace Kestrava.Engine.Geography;

/// <summary>Finds out which places hang together: landmasses among pieces of land, waters among pieces of sea.</summary>
internal static class ConnectedGroups
{
    /// <summary>Gives each place the number of its group, from 1. Steps must lead both ways.</summary>
    public static int[] Number(int places, Func<int, IEnumerable<int>> stepsFrom)
    {
        var groups = new int[places];
        var count = 0;
        var open = new Stack<int>();
        for (var seed = 0; seed < places; seed++)
        {
            if (groups[seed] != 0)
                continue;
            groups[seed] = ++count;
            open.Push(seed);
            while (open.TryPop(out var place))
            {
                foreach (var next in stepsFrom(place))
                {
                    if (groups[next] != 0)
                        continue;
                    groups[next] = count;
                    open.Push(next);
                }
            }
        }
        return groups;
    }
}
