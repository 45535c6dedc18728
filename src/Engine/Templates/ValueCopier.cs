using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Grimhold.Engine;

/// <summary>
/// Decides what a copy holds where its template holds a value. Parts of the copied tree become the copy's own
/// parts; collections and the game's records are made anew; meshes, materials and other shared things stay.
/// </summary>
internal static class ValueCopier
{
    private static readonly ConcurrentDictionary<Type, Func<object, object>> Ways = new();

    // A record that two fields refer to is one record in the copy too, and cycles terminate.
    private static readonly Dictionary<object, object> Made = new(ReferenceEqualityComparer.Instance);

    public static object? Copy(object? value) => value switch
    {
        null => null,
        SceneComponent or SceneObject or Transform => Counterpart(value),
        WiredEventBase wired => wired.CopyWires(),
        _ => Made.TryGetValue(value, out var made) ? made : Ways.GetOrAdd(value.GetType(), WayFor)(value),
    };

    /// <summary>The copy's own part for a part of the tree that is being copied; anything else as it is.</summary>
    public static object Counterpart(object value) => value switch
    {
        SceneComponent { IsGone: false, Object: { Twin: { } twin } owner } component =>
            twin.Components[owner.Components.IndexOf(component)],
        SceneObject { Twin: { } twin } => twin,
        Transform { Object.Twin: { } twin } => twin.Transform,
        _ => value,
    };

    public static void Forget() => Made.Clear();

    /// <summary>Works out ahead how values of a type are copied, and all that they may hold.</summary>
    public static void Prepare(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        var isPartOfTree = type.IsAssignableTo(typeof(SceneComponent)) || type.IsAssignableTo(typeof(WiredEventBase));
        if (isPartOfTree || type.IsAbstract || !MayNeedCopy(type) || Ways.ContainsKey(type)) return;

        Ways.GetOrAdd(type, WayFor);
        var held = type.IsArray ? [type.GetElementType()!]
            : IsRecord(type) ? AuthoredAttribute.AllFieldsOf(type).Select(field => field.FieldType)
            : type.GenericTypeArguments;
        foreach (var inner in held) Prepare(inner);
    }

    public static bool MayNeedCopy(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type.IsPointer || type == typeof(string)) return false;
        if (!type.IsValueType) return !type.IsAssignableTo(typeof(Delegate));

        return (IsOurs(type) || type.IsGenericType)
            && AuthoredAttribute.AllFieldsOf(type).Any(field => MayNeedCopy(field.FieldType));
    }

    private static Func<object, object> WayFor(Type type)
    {
        if (type.IsSZArray) return Generic(nameof(CopyArray), type.GetElementType()!);

        var open = type.IsGenericType ? type.GetGenericTypeDefinition() : null;
        if (open == typeof(List<>)) return Generic(nameof(CopyList), type.GenericTypeArguments);
        if (open == typeof(HashSet<>)) return Generic(nameof(CopySet), type.GenericTypeArguments);
        if (open == typeof(Dictionary<,>)) return Generic(nameof(CopyMap), type.GenericTypeArguments);
        if (!IsRecord(type)) return static value => value;

        var deepFields = AuthoredAttribute.AllFieldsOf(type).Where(field => MayNeedCopy(field.FieldType));
        var copyFields = FieldCopier.Compile([.. deepFields]);
        return record =>
        {
            var copy = Made[record] = Clone(record);
            copyFields(record, copy);
            return copy;
        };
    }

    /// <summary>The engine's own classes are assets, unless an authored field marks them as records.</summary>
    private static bool IsRecord(Type type)
    {
        if (type.IsValueType) return MayNeedCopy(type);
        if (!IsOurs(type) || !MayNeedCopy(type) || type.IsDefined(typeof(SharedAttribute), inherit: true)) return false;

        return type.Assembly != typeof(ValueCopier).Assembly || AuthoredAttribute.FieldsOf(type).Any();
    }

    private static bool IsOurs(Type type) =>
        type.Assembly.FullName!.StartsWith(nameof(Grimhold), StringComparison.Ordinal);

    private static Func<object, object> Generic(string name, params Type[] arguments) =>
        typeof(ValueCopier).GetMethod(name, BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(arguments).CreateDelegate<Func<object, object>>();

    private static object CopyArray<T>(object array) => Array.ConvertAll((T[])array, Item<T>.Copy);

    private static object CopyList<T>(object list) => ((List<T>)list).ConvertAll(Item<T>.Copy);

    private static object CopySet<T>(object set) =>
        ((HashSet<T>)set).Select(Item<T>.Copy).ToHashSet(((HashSet<T>)set).Comparer);

    private static object CopyMap<TKey, TValue>(object value) where TKey : notnull
    {
        var map = (Dictionary<TKey, TValue>)value;
        return map.ToDictionary(pair => Item<TKey>.Copy(pair.Key), pair => Item<TValue>.Copy(pair.Value), map.Comparer);
    }

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = nameof(MemberwiseClone))]
    private static extern object Clone(object record);

    private static class Item<T>
    {
        private static readonly bool NeedsCopy = MayNeedCopy(typeof(T));

        public static T Copy(T item) => NeedsCopy ? (T)ValueCopier.Copy(item)! : item;
    }
}
