/*
 * Checks the helpers that reach fields, properties, methods and types by reflection, and the
 * events that are wired to a target by a delegate. The private classes at the end are the
 * material: a base with a private field, a sealed class derived from it, and a sheet whose members
 * differ in visibility and attributes. The helpers mostly report failure as false, so the tests
 * check both the answer and the state that the target is left in.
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

        Assert.False(ReflectionExtensions.SetField(child, "_count", 3));
        // The field is found this time, but a long is not converted to the int that it holds.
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
        // 2 + int.MaxValue overflows in the checked sum, so the method throws before it assigns.
        // The exception becomes false and the count stays 2.
        Assert.False(ReflectionExtensions.InvokeMethod(parent, nameof(Parent.Add), [int.MaxValue]));
        Assert.Equal(2, parent.Count);
    }

    [Fact]
    public void Types_are_found_by_what_they_derive_from()
    {
        // The type itself belongs to the result, ahead of the one derived from it.
        Assert.Equal([typeof(Parent), typeof(Child)], ReflectionUtil.GetAllTypesAssignableFrom(typeof(Parent)));
        Assert.True(ReactiveTypeUtility.IsReactiveProperty(typeof(R3.BindableReactiveProperty<int>), out var held));
        Assert.Equal(typeof(int), held);
        Assert.False(ReactiveTypeUtility.IsReactiveProperty(typeof(List<int>), out _));
    }

    [Fact]
    public void A_call_that_is_registered_twice_is_wired_once()
    {
        var (changed, parent) = (new WiredEvent<int>(), new Parent());
        // The delegate is kept in a variable because the same one must be passed to register and
        // to unregister. The target comes in as an argument, so a static lambda will do.
        Action<Parent, int> add = static (target, amount) => target.Add(amount);
        changed.RegisterPersistentEvent(parent, add);
        changed.RegisterPersistentEvent(parent, add);
        changed.Invoke(1);
        changed.UnRegisterPersistentEvent(parent, add);
        changed.Invoke(10);

        // One call with 1 gives 1; wired twice it would be 2, and a failed removal would add 10.
        Assert.Equal(1, parent.Count);

        Action<Parent> addFive = static target => target.Add(5);
        // A handler without the event's argument is wired once as well: 1 + 5 = 6, whatever value
        // is sent.
        changed.RegisterPersistentEvent(parent, addFive);
        changed.RegisterPersistentEvent(parent, addFive);
        changed.Invoke(0);
        Assert.Equal(6, parent.Count);
    }

    [Fact]
    public void A_property_takes_any_value_that_it_can_hold()
    {
        var (sheet, child) = (new Sheet(), new Child());
        var owner = ReflectionExtensions.GetObjectProperty(sheet, nameof(Sheet.Owner));

        Assert.False(ReflectionExtensions.SetProperty(sheet, nameof(Sheet.Owner), "text"));
        Assert.True(ReflectionExtensions.SetProperty(sheet, nameof(Sheet.Owner), child));
        Assert.Same(child, ReflectionUtil.GetValueFromMember(sheet, owner));
        // The answer is the declared type, not that of the Child now held.
        Assert.Equal(typeof(Parent), ReflectionUtil.GetTypeFromMember(owner));

        // Add is declared on the base and is still found through the derived object. A method has
        // no value type to give, hence the exception below.
        var method = ReflectionExtensions.GetObjectMethod(child, nameof(Parent.Add));
        Assert.NotNull(method);
        Assert.Throws<ArgumentException>(() => ReflectionUtil.GetTypeFromMember(method));
    }

    [Fact]
    public void Fields_are_told_apart_by_their_marks_and_types()
    {
        var fields = ReflectionExtensions.GetObjectFields(typeof(Sheet));

        // A public field counts as serialized unless it is marked otherwise, and a non-public one
        // counts if it is marked as authored.
        Assert.Equal("Rows _size", Names(ReflectionExtensions.GetSerializedFields(typeof(Sheet))));
        Assert.Equal("Rows", Names(fields.Where(field => field.IsArrayOrList())));
        Assert.Equal("Cache", Names(fields.Where(field => field.IsHiddenField())));
        // The int field Cache is a value type too, but a primitive is not taken for a struct.
        Assert.Equal("_size", Names(fields.Where(field => field.IsStruct())));
        Assert.Equal("Owner (BackingField)", Names(fields.Where(field => field.IsBackingField())));

        static string Names(IEnumerable<System.Reflection.FieldInfo> some) =>
            string.Join(' ', some.Select(field => field.ReturnFieldName()));
    }

    [Fact]
    public void A_walk_up_the_bases_ends_at_the_first_that_is_rejected()
    {
        Assert.Equal([typeof(Parent), typeof(object)], typeof(Child).FindParentClasses());
        // Rejecting Parent ends the walk there, so object is not reached although the filter would
        // accept it.
        Assert.Empty(typeof(Child).FindParentClasses(type => type != typeof(Parent)));
        Assert.Equal([typeof(Child)], typeof(Parent).FindChildClasses(type => type.IsSealed));
    }

    private class Parent
    {
        private int _count;

        public int Count => _count;

        /// <summary>
        /// The checked sum lets a test make this method throw by passing a large amount.
        /// </summary>
        public void Add(int amount) => _count = checked(_count + amount);
    }

    private sealed class Child : Parent;

    /// <summary>
    /// Each field differs in one respect: Rows is plain and public, Cache is public but excluded
    /// and hidden, _size is internal but marked, and Owner has only a field generated by the
    /// compiler.
    /// </summary>
    private sealed class Sheet
    {
        public List<int> Rows = [];
        [NonSerialized, System.ComponentModel.Browsable(false)] public int Cache = 1;
        [Authored] internal Vector2 _size = Vector2.One;

        public Parent? Owner { get; set; }
    }
}
