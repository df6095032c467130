/*
 * Raises an EventList whose first listener changes the list and then throws, and checks through
 * the recorded calls who was reached.
 */
namespace Kestrava.Engine.Tests;

public sealed class EventListTests : EngineTest
{
    [Fact]
    public void A_raise_calls_those_present_at_its_start_in_order_and_survives_a_failure()
    {
        var calls = new List<string>();
        var list = new EventList<int>();
        Action<int> second = value => calls.Add($"second {value}");
        list.Add(value =>
        {
            calls.Add($"first {value}");
            list.Remove(second);
            list.Add(_ => calls.Add("late"));
            throw new InvalidOperationException("listener");
        });
        list.Add(second);

        list.Raise(1);
        Assert.Equal(["first 1", "second 1"], calls);
        ExpectErrors("listener");

        calls.Clear();
        list.Remove(second);
        list.Raise(2);
        // This raise adds another late listener, yet late is heard once: one added during a raise
        // waits for the next.
        Assert.Equal(["first 2", "late"], calls);
        ExpectErrors("listener");
    }
}
