/*
 * Checks the manager that calls elements on every tick or once a period has gathered, and drops an
 * element that answers false. Elements note their name and the seconds they were given in a shared
 * list, so one comparison covers order, count and time. The expected lists show that a pass runs
 * from the element added last to the first, which matters when elements leave or join during it.
 */
namespace Grimhold.Tests;

public sealed class TimedElementsTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly TimedElementsManager _manager = new();
    private readonly List<string> _calls = [];

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_period_hands_over_all_the_time_that_has_gathered_until_it_is_refused()
    {
        _manager.AddForSeconds(Element("a", stays: false), 0.2f);
        _manager.AddForSeconds(Element("b"), 0.205f);
        Tick(6, 0.07);

        // Three frames of 0.07 make 0.21, which passes both periods, and the whole 0.21 is handed
        // over rather than the period. Nothing is carried over, so b needs three more frames,
        // while a has left by answering false.
        Assert.Equal(["b 0.21", "a 0.21", "b 0.21"], _calls);
    }

    [Fact]
    public void An_element_that_leaves_by_both_ways_takes_no_neighbour_along()
    {
        _manager.AddToTick(Element("a"));
        // b removes itself and then answers false as well. If both took effect, the second removal
        // would hit a neighbour, and a or c would be missing from the list.
        _manager.AddToTick(Element("b", stays: false, self => _manager.RemoveFromTick(self)));
        _manager.AddToTick(Element("c"));
        Tick(2, 0.1);

        Assert.Equal(["c 0.10", "b 0.10", "a 0.10", "c 0.10", "a 0.10"], _calls);
    }

    [Fact]
    public void An_element_may_remove_others_and_add_itself_again_during_the_pass()
    {
        var (a, b) = (Element("a"), Element("b"));
        _manager.AddToTick(a);
        _manager.AddToTick(b);
        _manager.AddToTick(Element("c", stays: false, self =>
        {
            foreach (var element in new[] { a, b, self }) _manager.RemoveFromTick(element);
            _manager.AddToTick(self);
        }));
        Tick(2, 0.1);

        // a and b are gone before their turn comes. c joins anew but waits for the next tick, and
        // its answer of false ends only the registration it was called under.
        Assert.Equal(["c 0.10", "c 0.10"], _calls);
    }

    private void Tick(int frames, double seconds)
    {
        // The first frame of a scene has a fixed length.
        _stage.Step();
        for (var i = 0; i < frames; i++)
        {
            _stage.Step(dt: seconds);
            // Tick takes no argument, so the stage must be stepped first to set the length of the
            // frame.
            _manager.Tick();
        }
    }

    /// <summary>
    /// The element is passed to its own action, which lets a test remove or add it from inside its
    /// update.
    /// </summary>
    private Timed Element(string name, bool stays = true, Action<Timed>? act = null) => new((self, seconds) =>
    {
        _calls.Add($"{name} {seconds:F2}");
        act?.Invoke(self);
        return stays;
    });

    private sealed class Timed(Func<Timed, float, bool> update) : ITimedElement
    {
        public bool UpdateForTime(float seconds) => update(this, seconds);
    }
}
