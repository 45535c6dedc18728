/*
 * Tests the order in which components get their hooks as objects are made, switched, moved in the
 * tree and destroyed. Diarist components write "name.Hook" into the shared _diary while the stage
 * is stepped, and AssertDiary compares the whole diary and then empties it. So an expected text
 * holds what came since the last check or Clear, and a hook too many fails as surely as a missing
 * one.
 */
namespace Grimhold.Tests;

public sealed class LifecycleTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly List<string> _diary = [];

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void An_activation_wakes_the_whole_tree_before_it_enables_any_of_it()
    {
        var top = Noted("a", active: false);
        Noted("c", Noted("b", top));

        top.SetActive(true);
        // The whole tree is awake before the first Enabled, so a component may count on the others
        // there, even on those below it.
        AssertDiary("a.Wake b.Wake c.Wake a.Enabled b.Enabled c.Enabled");

        _stage.Step();
        AssertDiary("a.Started b.Started c.Started a.Update b.Update c.Update");
    }

    [Fact]
    public void Frame_hooks_follow_the_hook_order_and_then_the_tree_as_it_stands()
    {
        var top = new SceneObject("top");
        // This object comes first in the tree but is activated after its sibling, so an order by
        // activation would show. The early one is last in the tree and runs first through its hook
        // order alone.
        var first = Noted("first", top, active: false);
        var second = Noted("second", top);
        top.AddChild("early").Add(new EarlyDiarist(_diary));
        _stage.Step();
        first.SetActive(true);
        _stage.Step();
        _diary.Clear();

        _stage.Step();
        second.MoveToFirst();
        _stage.Step();

        AssertDiary("early.Update first.Update second.Update early.Update second.Update first.Update");
    }

    [Fact]
    public void An_object_that_hides_itself_when_enabled_starts_only_when_shown_again()
    {
        var shy = true;
        var hider = new SceneObject("a");
        // The lambda shares the variable shy, so the change below reaches it. The first time it
        // hides the object in the midst of enabling, which costs it Started; the second time
        // SetActive(true) meets an active object and adds no entry.
        hider.Add(new Diarist(_diary) { At = "Enabled", Do = self => self.Object.SetActive(!shy) });
        _stage.Step();
        AssertDiary("a.Wake a.Enabled a.Disabled");

        shy = false;
        hider.SetActive(true);
        _stage.Step();
        AssertDiary("a.Enabled a.Started a.Update");
    }

    [Fact]
    public void A_destroyed_object_is_gone_at_once_and_runs_its_last_hooks_at_the_end_of_the_frame()
    {
        var list = new SceneObject("list");
        var rows = new[] { Noted("a", list), Noted("b", list) };
        var life = rows[0].Require<Diarist>().LifeToken;
        _stage.Step();
        _diary.Clear();

        // Destroying takes a row out of the list being walked, and the walk still has to reach
        // both.
        foreach (var row in list.Children) row.Destroy();
        // Destroying again and restarting must do nothing: the diary below has one Disabled and
        // one Gone for this row.
        rows[0].Destroy();
        rows[0].Restart();

        Assert.Equal(0, list.ChildCount);
        Assert.Null(list.FindBelow<Diarist>(includeInactive: true));
        Assert.False(((object)rows[0]).IsAlive());
        Assert.True(life.IsCancellationRequested);
        AssertDiary("");
        _stage.Step(2);
        AssertDiary("a.Disabled b.Disabled a.Gone b.Gone");
    }

    [Fact]
    public void An_object_that_destroys_itself_on_waking_gets_only_its_last_hook()
    {
        new SceneObject("twin").Add(new Diarist(_diary) { At = "Wake", Do = self => self.Object.Destroy() });
        // This one never woke, so it gets no Gone either.
        Noted("never shown", active: false).Destroy();

        _stage.Step();

        AssertDiary("twin.Wake twin.Gone");
    }

    [Fact]
    public void An_error_in_a_hook_names_object_and_component_and_the_frame_goes_on()
    {
        var door = new SceneObject("Room").AddChild("Door");
        door.Add(new Diarist([]) { At = "Update", Do = _ => throw new IOException() });
        Noted("next");
        _stage.ExpectError("Room/Door (Diarist)");

        _stage.Step();

        Assert.Contains("next.Update", _diary);
    }

    /// <summary>
    /// Kept in the world, the child stays at (1, 0, 0). Kept locally, (1, 0, 0) is doubled to (2,
    /// 0, 0), turned by 90 degrees to (0, 0, -2) and moved by 10 to (10, 0, -2).
    /// </summary>
    [Theory]
    [InlineData(true, 1, 0, 0)]
    [InlineData(false, 10, 0, -2)]
    public void A_new_parent_keeps_the_world_pose_or_the_local_one(bool keepWorld, float x, float y, float z)
    {
        var parent = new SceneObject("parent");
        parent.Transform.SetPose(new Vector3(10, 0, 0), Quaternion.Euler(0, 90, 0));
        parent.Transform.LocalScale = new Vector3(2);
        var child = new SceneObject("child");
        child.Transform.Position = Vector3.Right;

        child.SetParent(parent, keepWorld);

        AssertNear(new Vector3(x, y, z), child.Transform.Position, 1e-4f);
        Assert.Equal(keepWorld ? 1 : 2, child.Transform.WorldScale.X);
    }

    [Fact]
    public void Switching_objects_and_stepping_leave_no_garbage()
    {
        var pooled = new SceneObject("pooled");
        pooled.Add<Idler>();

        Assert.Equal(0, Garbage.Of(() =>
        {
            pooled.Restart();
            // The object is passed along as an argument, so the static lambda captures nothing and
            // needs no closure per call.
            pooled.Require<Idler>().After(0.01f, pooled, static self => self.Transform.Position += Vector3.Up);
            _stage.Step(2);
        }));
    }

    private SceneObject Noted(string name, SceneObject? parent = null, bool active = true) =>
        new SceneObject(name, parent, active).Add(new Diarist(_diary)).Object;

    private void AssertDiary(string expected)
    {
        Assert.Equal(expected, string.Join(' ', _diary));
        _diary.Clear();
    }

    /// <summary>
    /// A number below the default puts its hooks ahead of a plain Diarist's.
    /// </summary>
    [HookOrder(-1)]
    private sealed class EarlyDiarist(List<string> diary) : Diarist(diary);

    private sealed class Idler : SceneComponent
    {
        protected override void OnUpdate() => Transform.Rotate(Vector3.Up);
    }
}
