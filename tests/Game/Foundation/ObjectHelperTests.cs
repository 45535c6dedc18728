/*
 * Checks searches in a small scene tree and the per-frame callbacks of MonoUpdater, which the
 * Stage drives by stepping.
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
        // Wall is added first but holds Door one level deeper, so a depth-first search would
        // return the wrong one.
        var deep = room.AddChild("Wall").AddChild("Door").Transform;
        var near = room.AddChild("Door (old)").Transform;

        Assert.Same(near, room.Transform.FindDeepChildContain("Door"));
        Assert.Same(deep, room.Transform.FindDeepChildContain("door", ["old"], isCaseSensitive: false));
        Assert.Same(room.Transform, deep.FindParent("room"));
        // This lookup wants the exact name, so "Door (old)" is left out.
        Assert.Equal([deep.Object], Extensions.GetObjectsWithName("Door"));
    }

    [Fact]
    public void A_callback_that_leaves_the_updater_is_not_called_again_and_hinders_nobody()
    {
        List<string> calls = [];
        MonoUpdater.Subscribe(Once);
        MonoUpdater.Subscribe(() => calls.Add("always"));
        // Once leaves during the first frame; the subscriber after it must still be called in that
        // same frame.
        _stage.Step(2);

        Assert.Equal(["once", "always", "always"], calls);

        void Once()
        {
            calls.Add("once");
            MonoUpdater.UnSubscribe(Once);
        }
    }
}
