/*
 * Compiles, for a class, a method that asks a container for each dependency and stores the results
 * in the marked members. For returns the cached injector of a type, and its constructor collects
 * the members and emits the code. The emitted code refers to dependencies by index, so it works
 * only with the array that was built beside it. Fill runs it on one object. ConstructorOf is
 * separate and only picks the constructor by which an object is made.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;

namespace Grimhold.Engine;

/// <summary>Fills the marked members of one class. Compiled once, since bullets and enemies pass through it.</summary>
internal sealed class Injector
{
    /// <summary>
    /// DeclaredOnly makes each level of the hierarchy report its own members, which also reaches
    /// the private ones of base classes.
    /// </summary>
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, Injector> ByType = [];

    private static readonly MethodInfo Supply =
        typeof(Container).GetMethod(nameof(Container.Supply), BindingFlags.Instance | BindingFlags.NonPublic)!;

    private readonly Dependency[] _dependencies = [];
    /// <summary>
    /// Null if the class has no marked members; Fill then does nothing.
    /// </summary>
    private readonly Action<object, Container, Dependency[]>? _fill;

    /// <summary>
    /// The emitted method skips visibility checks, the last argument of DynamicMethod, so it can
    /// reach private members and the non-public Supply.
    /// </summary>
    private Injector(Type type)
    {
        var members = MarkedMembers(type);
        if (members.Count == 0) return;

        // Emitted rather than built as an expression, because expressions cannot assign read-only fields.
        var method = new DynamicMethod(
            "Inject" + type.Name, null, [typeof(object), typeof(Container), typeof(Dependency[])], true);
        var code = method.GetILGenerator();
        var dependencies = new List<Dependency>();
        foreach (var member in members)
        {
            // The target is loaded anew for each member, because the store or call at the end
            // takes it off the stack.
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Castclass, type);
            foreach (var dependency in DependenciesOf(member, type))
            {
                code.Emit(OpCodes.Ldarg_1);
                code.Emit(OpCodes.Ldarg_2);
                // Count is read before the Add below, so it is the index that this dependency will
                // get: a field and then a method with two parameters use 0, 1 and 2.
                code.Emit(OpCodes.Ldc_I4, dependencies.Count);
                code.Emit(OpCodes.Ldelem_Ref);
                code.Emit(OpCodes.Call, Supply);
                // Casts a reference and unboxes a value. A null would throw for a plain value
                // type, which is why Dependency gives those a boxed default as fallback.
                code.Emit(OpCodes.Unbox_Any, dependency.Type);
                dependencies.Add(dependency);
            }

            EmitStore(code, member);
        }

        code.Emit(OpCodes.Ret);
        _dependencies = [.. dependencies];
        _fill = method.CreateDelegate<Action<object, Container, Dependency[]>>();
    }

    public bool HasMembers => _fill is not null;

    /// <summary>
    /// Threads that race may compile the same type twice, but only one result is kept and returned
    /// to them.
    /// </summary>
    public static Injector For(Type type) => ByType.GetOrAdd(type, static type => new Injector(type));

    /// <summary>The marked constructor, otherwise the public one with the most parameters.</summary>
    public static ConstructorInfo ConstructorOf(Type type)
    {
        var all = type.IsAbstract ? [] : type.GetConstructors(Declared);
        // A marked constructor wins even if it is private. Otherwise a public one with one
        // parameter beats a private one with three, and a non-public one is taken only if there is
        // no public one.
        return all.FirstOrDefault(IsMarked)
            ?? all.OrderByDescending(c => c.IsPublic).ThenByDescending(c => c.GetParameters().Length).FirstOrDefault()
            ?? throw new InjectionException($"{type.Name} cannot be constructed: bind it to a class or an instance.");
    }

    public void Fill(object target, Container container) => _fill?.Invoke(target, container, _dependencies);

    /// <summary>Base classes first, and all fields and properties before any method.</summary>
    private static List<MemberInfo> MarkedMembers(Type type)
    {
        var members = new List<MemberInfo>();
        for (var level = type; level is not null; level = level.BaseType)
            members.InsertRange(0, level.GetMembers(Declared).Where(m => m is not ConstructorInfo && IsMarked(m)));
        // OrderBy is stable, so base-first order survives within both groups: base field, base
        // method, derived field becomes base field, derived field, base method.
        return [.. members.OrderBy(member => member is MethodInfo)];
    }

    private static bool IsMarked(MemberInfo member) => member.IsDefined(typeof(InjectAttribute), false);

    private static IEnumerable<Dependency> DependenciesOf(MemberInfo member, Type owner) => member switch
    {
        FieldInfo field => [Dependency.Of(field, field.FieldType, owner)],
        PropertyInfo property => [Dependency.Of(property, property.PropertyType, owner)],
        _ => ((MethodInfo)member).GetParameters().Select(parameter => Dependency.Of(parameter, owner)),
    };

    private static void EmitStore(ILGenerator code, MemberInfo member)
    {
        if (member is PropertyInfo property)
        {
            // A property without a setter is written through the backing field that the compiler
            // names this way for auto-properties; a computed one has none and fails here.
            member = (MemberInfo?)property.SetMethod
                ?? property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", Declared)
                ?? throw new InjectionException($"{property.DeclaringType.Name}.{property.Name} cannot be set.");
        }

        if (member is FieldInfo field)
        {
            code.Emit(OpCodes.Stfld, field);
            return;
        }

        var call = (MethodInfo)member;
        // A virtual call, so an override runs even if only the base method is marked.
        code.Emit(OpCodes.Callvirt, call);
        // An unused result left on the stack would make the emitted code invalid.
        if (call.ReturnType != typeof(void)) code.Emit(OpCodes.Pop);
    }
}
