/*
 * Checks a mix of tools on one Stage per test: the tagged log, access by reflection, searches in
 * the scene tree, per-frame callbacks and wired events. Log tests read the lines the Stage
 * captured, and the updater test moves time with Step. Parent and Child at the end are the
 * subjects for reflection and wiring.
 */
namespace Grimhold.Tests;

public sealed class ToolTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_tagged_log_drops_what_lies_below_its_threshold()
    {
        // Leaving development mode drops the plain log here, while the warning still gets through.
        // Lowering the level to Info then admits the number, which is printed without a tag, and a
        // null message is written as Null.
        App.IsDevelopment = false;
        GameLog.Log("Ui", "dropped");
        GameLog.LogWarning("Ui", null);
        GameLog.SetLogLevel(GameLogLevel.Info);
        GameLog.Log(1.5);

        Assert.Equal(["[Ui] Null", "1.5"], _stage.Lines.Select(line => line.Text));
    }

    [Fact]
    public void A_message_with_a_context_is_not_taken_for_a_tag()
    {
        // The first argument is a string in both the tagged and the context form, so the kind of
        // the second decides. The check on the start of the text fails if brackets are put around
        // it.
        GameLog.LogWarning("It is stuck", new SceneObject("Door").Add<Rotator>());

        Assert.StartsWith("It is stuck", Assert.Single(_stage.Lines).Text);
    }

    [Fact]
    public void A_private_field_of_a_base_is_reached_only_when_parents_are_included()
    {
        var child = new Child();

        // The three calls differ in one thing each: without parents the private field isn't found,
        // with a long the type doesn't fit, and with an int it is set.
        Assert.False(ReflectionExtensions.SetField(child, "_count", 3));
        Assert.False(ReflectionExtensions.SetField(child, "_count", 3L, areParentClassesIncluded: true));
        Assert.True(ReflectionExtensions.SetField(child, "_count", 3, areParentClassesIncluded: true));
        Assert.Equal(3, child.Count);
    }

    [Fact]
    public void A_method_called_by_name_tells_whether_it_returned()
    {
        var parent = new Parent();

        Assert.True(ReflectionExtensions.InvokeMethod(parent, nameof(Parent.Add), [2]));
        // False covers two failures: text that doesn't fit the int parameter, and in the next call
        // a method that runs but throws on overflow. Neither may change the 2 already counted.
        Assert.False(ReflectionExtensions.InvokeMethod(parent, nameof(Parent.Add), ["two"]));
        Assert.False(ReflectionExtensions.InvokeMethod(parent, nameof(Parent.Add), [int.MaxValue]));
        Assert.Equal(2, parent.Count);
    }

    [Fact]
    public void Types_are_found_by_what_they_derive_from()
    {
        // The order is part of the check: the type itself, then the one derived from it.
        Assert.Equal([typeof(Parent), typeof(Child)], ReflectionUtil.GetAllTypesAssignableFrom(typeof(Parent)));
        Assert.True(ReactiveTypeUtility.IsReactiveProperty(typeof(R3.BindableReactiveProperty<int>), out var held));
        // The out value is the type argument of the property, here int.
        Assert.Equal(typeof(int), held);
        Assert.False(ReactiveTypeUtility.IsReactiveProperty(typeof(List<int>), out _));
    }

    [Fact]
    public void Searches_go_level_by_level_and_pass_over_what_is_to_be_avoided()
    {
        // The tree is Room with Wall and "Door (old)" below it, and Door below Wall. The shallower
        // match wins although its branch was added later.
        var room = new SceneObject("Room");
        var deep = room.AddChild("Wall").AddChild("Door").Transform;
        var near = room.AddChild("Door (old)").Transform;

        Assert.Same(near, room.Transform.FindDeepChildContain("Door"));
        // Avoiding "old" rules out the near match, and ignoring case lets "door" find the deeper
        // one.
        Assert.Same(deep, room.Transform.FindDeepChildContain("door", ["old"], isCaseSensitive: false));
        Assert.Same(room.Transform, deep.FindParent("room"));
        Assert.Equal([deep.Object], Extensions.GetObjectsWithName("Door"));
    }

    [Fact]
    public void A_callback_that_leaves_the_updater_is_not_called_again_and_hinders_nobody()
    {
        List<string> calls = [];
        MonoUpdater.Subscribe(Once);
        MonoUpdater.Subscribe(() => calls.Add("always"));
        // Two frames give three calls, since Once removes itself in the first. Removing an entry
        // while the list is being walked must not skip the one behind it.
        _stage.Step(2);

        Assert.Equal(["once", "always", "always"], calls);

        void Once()
        {
            calls.Add("once");
            MonoUpdater.UnSubscribe(Once);
        }
    }

    [Fact]
    public void A_call_that_is_registered_twice_is_wired_once()
    {
        var (changed, parent) = (new WiredEvent<int>(), new Parent());
        // The lambda is static and gets its target as an argument, so it captures nothing. Removal
        // has to be given the same target and delegate as registration.
        Action<Parent, int> add = static (target, amount) => target.Add(amount);
        changed.RegisterPersistentEvent(parent, add);
        changed.RegisterPersistentEvent(parent, add);
        changed.Invoke(1);
        changed.UnRegisterPersistentEvent(parent, add);
        changed.Invoke(10);

        Assert.Equal(1, parent.Count);
    }

    private class Parent
    {
        private int _count;

        public int Count => _count;

        /// <summary>
        /// The checked sum makes an overflow throw before the field is assigned, which the test of
        /// calls by name relies on.
        /// </summary>
        public void Add(int amount) => _count = checked(_count + amount);
    }

    private sealed class Child : Parent;
}
