/*
 * Checks the helpers that search scene objects by name, call back on every frame, strip components
 * and destroy branches. xUnit builds a new instance of the class for each test, so the stage is
 * started before the test body and disposed after it. The tests build a small tree of objects,
 * call a helper and, where time matters, step the stage frame by frame.
 */
namespace Grimhold.Tests;

public sealed class ObjectHelperTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Searches_go_level_by_level_and_pass_over_what_is_to_be_avoided()
    {
        var room = new SceneObject("Room");
        var deep = room.AddChild("Wall").AddChild("Door").Transform;
        var near = room.AddChild("Door (old)").Transform;

        // "Door (old)" lies one level down and "Door" two, so a search that went depth first would
        // return the wrong one.
        Assert.Same(near, room.Transform.FindDeepChildContain("Door"));
        Assert.Same(deep, room.Transform.FindDeepChildContain("door", ["old"], isCaseSensitive: false));
        // The parent is called "Room", so the upward search disregards case. The next line wants
        // the whole name, which leaves out "Door (old)".
        Assert.Same(room.Transform, deep.FindParent("room"));
        Assert.Equal([deep.Object], Extensions.GetObjectsWithName("Door"));
    }

    [Fact]
    public void A_callback_that_leaves_the_updater_is_not_called_again_and_hinders_nobody()
    {
        List<string> calls = [];
        MonoUpdater.Subscribe(Once);
        MonoUpdater.Subscribe(() => calls.Add("always"));
        _stage.Step(2);

        Assert.Equal(["once", "always", "always"], calls);

        void Once()
        {
            calls.Add("once");
            // Leaving from inside the callback changes the list of subscribers during the pass;
            // the second subscriber must still get its call in that same frame.
            MonoUpdater.UnSubscribe(Once);
        }
    }

    [Fact]
    public void A_whole_name_may_be_the_own_one_and_a_search_upwards_goes_past_what_is_avoided()
    {
        var hall = new SceneObject("Great hall").Transform;
        var door = hall.Object.AddChild("Old hall").AddChild("Door").Transform;
        door.Object.AddChild("Hidden hall").SetActive(false);

        Assert.Equal([door, door], [door.FindDeepChild("Door"), hall.FindDeepChild("Door")]);
        Assert.Null(hall.FindDeepChild("door"));
        Assert.Equal([hall, hall], [door.FindParentContains("HALL", ["Old"]), door.ReturnBaseParent()]);
        // Three names contain "hall", but the inactive "Hidden hall" is not counted.
        Assert.Equal(2, Extensions.GetObjectsContainsName("hall").Length);
    }

    [Fact]
    public void A_copy_loses_one_component_of_a_kind_or_all_of_them()
    {
        var template = SceneObject.Template("Wheel");
        for (var count = 0; count < 3; count++) template.Add<Rotator>();
        var first = template.Instantiate<Rotator>();
        var wheel = first.Object;

        wheel.RemoveComponentIfExists<Rotator>();
        // Removal counts at once, without a frame in between: the first of three is gone and two
        // remain.
        Assert.Equal((true, 2), (Extensions.IsNull(first), wheel.FindAllBelow<Rotator>().Count));

        wheel.RemoveComponentsIfExists<Rotator>();
        // With none left, the call must do nothing and leave the object itself alive.
        wheel.RemoveComponentIfExists<Rotator>();
        Assert.Equal((false, 0), (Extensions.IsNull(wheel), wheel.FindAllBelow<Rotator>().Count));
    }

    [Fact]
    public void A_branch_is_emptied_and_its_routines_end_with_it()
    {
        var (tree, steps) = (new SceneObject("Tree"), 0);
        var leaf = tree.AddChild("Leaf").Add<Rotator>();
        var routine = leaf.StartRoutine(Count());
        _stage.Step(2);
        leaf.SafeStop(routine);
        leaf.SafeStop(null);
        _stage.Step();
        // Starting the routine runs it to its first yield, which makes 1; two frames make 3, and
        // the frame after the stop adds nothing.
        Assert.Equal(3, steps);

        tree.Transform.DestroyChildren();
        Assert.Equal((0, false), (tree.ChildCount, leaf.IsAlive()));
        // Given a component, this destroys the whole object that carries it.
        TransformExtensions.Destroy(tree.Add<Rotator>());
        Assert.False(tree.IsAlive());

        IEnumerator<Wait> Count()
        {
            while (true)
            {
                steps++;
                yield return Wait.NextFrame();
            }
        }
    }
}
