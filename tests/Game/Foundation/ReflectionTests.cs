/*
 * Checks the helpers that reach members by name, find types and wire events to a target. Parent
 * and Child are small subjects: the field is private to Parent, and Child inherits it without
 * adding anything.
 */
namespace Grimhold.Tests;

public sealed class ReflectionTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_private_field_of_a_base_is_reached_only_when_parents_are_included()
    {
        var child = new Child();

        // .NET doesn't list a base's private fields on the derived type, so the search must climb
        // to Parent. A long is refused for the int field instead of being converted.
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
        Assert.False(ReflectionExtensions.InvokeMethod(parent, nameof(Parent.Add), ["two"]));
        // Adding int.MaxValue to 2 overflows in the checked sum and throws. The call reports
        // false, and Count stays 2 because the assignment never ran.
        Assert.False(ReflectionExtensions.InvokeMethod(parent, nameof(Parent.Add), [int.MaxValue]));
        Assert.Equal(2, parent.Count);
    }

    [Fact]
    public void Types_are_found_by_what_they_derive_from()
    {
        // The type asked for is itself part of the result.
        Assert.Equal([typeof(Parent), typeof(Child)], ReflectionUtil.GetAllTypesAssignableFrom(typeof(Parent)));
        Assert.True(ReactiveTypeUtility.IsReactiveProperty(typeof(R3.BindableReactiveProperty<int>), out var held));
        Assert.Equal(typeof(int), held);
        Assert.False(ReactiveTypeUtility.IsReactiveProperty(typeof(List<int>), out _));
    }

    [Fact]
    public void A_call_that_is_registered_twice_is_wired_once()
    {
        var (changed, parent) = (new WiredEvent<int>(), new Parent());
        // One delegate is kept in a variable so that registering twice and removing refer to the
        // same pair of target and call. The sum stays 1: the first Invoke counts once, the second
        // finds nothing wired.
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

        public void Add(int amount) => _count = checked(_count + amount);
    }

    private sealed class Child : Parent;
}
