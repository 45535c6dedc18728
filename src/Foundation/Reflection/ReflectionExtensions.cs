using System.Reflection;

namespace ExtensionsLibrary;

/// <summary>Accesses members by name, for the debug tools. A subject that is a Type stands for that type.</summary>
public static partial class ReflectionExtensions
{
    private const BindingFlags All =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>The base classes, nearest first, up to the first that the predicate rejects.</summary>
    public static List<Type> FindParentClasses(this Type childClass, Func<Type, bool>? predicate = null) =>
        [.. ReflectionUtil.Lineage(childClass.BaseType).TakeWhile(predicate ?? (_ => true))];

    public static List<Type> FindChildClasses(this Type parentClass, Func<Type, bool>? predicate = null) =>
        [.. ReflectionUtil.GetAllTypesAssignableFrom(parentClass).Where(predicate ?? (_ => true))];

    public static FieldInfo[] GetObjectFields(object? subject, Func<FieldInfo, bool>? predicate = null,
        BindingFlags bindingFlags = All, bool areParentClassesIncluded = false) =>
        Members(subject, type => type.GetFields(bindingFlags), predicate, areParentClassesIncluded);

    public static PropertyInfo[] GetObjectProperties(object? subject, Func<PropertyInfo, bool>? predicate = null,
        BindingFlags bindingFlags = All, bool areParentClassesIncluded = false) =>
        Members(subject, type => type.GetProperties(bindingFlags), predicate, areParentClassesIncluded);

    public static MethodInfo[] GetObjectMethods(object? subject, Func<MethodInfo, bool>? predicate = null,
        BindingFlags bindingFlags = All, bool areParentClassesIncluded = false, bool allowDuplicateMethods = false) =>
        Members(subject, type => type.GetMethods(bindingFlags), predicate, areParentClassesIncluded,
            allowDuplicateMethods);

    public static FieldInfo[] GetSerializedFields(
        object? subject, BindingFlags bindingFlags = All, bool areParentClassesIncluded = false) =>
        GetObjectFields(subject, IsSerialized, bindingFlags, areParentClassesIncluded);

    public static FieldInfo? GetObjectField(object? subject, MemberChoice<FieldInfo> field,
        BindingFlags bindingFlags = All, bool areParentClassesIncluded = false) =>
        GetObjectFields(subject, field.Test, bindingFlags, areParentClassesIncluded).FirstOrDefault();

    public static PropertyInfo? GetObjectProperty(object? subject, MemberChoice<PropertyInfo> property,
        BindingFlags bindingFlags = All, bool areParentClassesIncluded = false) =>
        GetObjectProperties(subject, property.Test, bindingFlags, areParentClassesIncluded).FirstOrDefault();

    public static MethodInfo? GetObjectMethod(object? subject, MemberChoice<MethodInfo> method,
        BindingFlags bindingFlags = All, bool areParentClassesIncluded = false) =>
        GetObjectMethods(subject, method.Test, bindingFlags, areParentClassesIncluded).FirstOrDefault();

    /// <summary>Writes null, or a value of exactly the field's type.</summary>
    public static bool SetField(object target, MemberChoice<FieldInfo> field, object? value,
        BindingFlags bindingFlags = All, bool areParentClassesIncluded = false)
    {
        var found = GetObjectField(target, field, bindingFlags, areParentClassesIncluded);
        if (found is null || (value is not null && found.FieldType != value.GetType())) return false;

        found.SetValue(target, value);
        return true;
    }

    /// <summary>Writes null, or any value that the property can hold.</summary>
    public static bool SetProperty(object target, MemberChoice<PropertyInfo> property, object? value,
        BindingFlags bindingFlags = All, bool areParentClassesIncluded = false)
    {
        var found = GetObjectProperty(target, property, bindingFlags, areParentClassesIncluded);
        if (found is null || (value is not null && !found.PropertyType.IsInstanceOfType(value))) return false;

        found.SetValue(target, value);
        return true;
    }

    /// <summary>Calls every method of that name that takes the arguments; true when one of them returned.</summary>
    public static bool InvokeMethod(object target, string methodName, object[]? parameters = null,
        BindingFlags bindingFlags = All, bool areParentClassesIncluded = false)
    {
        object[] arguments = parameters ?? [];
        var returned = false;
        foreach (var method in GetObjectMethods(target, Fits, bindingFlags, areParentClassesIncluded))
        {
            try
            {
                method.Invoke(target, arguments);
                returned = true;
            }
            catch (TargetInvocationException error)
            {
                Log.Warning($"{methodName} failed: {error.InnerException?.Message}");
            }
        }

        return returned;

        bool Fits(MethodInfo method) =>
            method.Name == methodName && method.GetParameters() is var wanted && wanted.Length == arguments.Length
            && wanted.All(parameter => parameter.ParameterType.IsInstanceOfType(arguments[parameter.Position]));
    }

    private static T[] Members<T>(
        object? subject, Func<Type, T[]> list, Func<T, bool>? predicate, bool withParents, bool keepHidden = false)
        where T : MemberInfo
    {
        if (subject is null) return [];

        var type = subject as Type ?? subject.GetType();
        var members = withParents ? ReflectionUtil.Lineage(type).SelectMany(list) : list(type);
        if (withParents && !keepHidden) members = members.DistinctBy(member => member.Name);
        return [.. members.Where(predicate ?? (_ => true))];
    }
}

/// <summary>Picks a member by a predicate, or by name when a string is given.</summary>
public readonly record struct MemberChoice<T>(Func<T, bool> Test) where T : MemberInfo
{
    public static implicit operator MemberChoice<T>(string name) => new(member => member.Name == name);
}
