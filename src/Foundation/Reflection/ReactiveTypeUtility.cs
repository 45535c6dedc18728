using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Foundation;

/// <summary>Tells observable values from other types.</summary>
public static class ReactiveTypeUtility
{
    // Null stands for a type that was found not to be an observable value.
    private static readonly Dictionary<Type, Type?> _genericTypeByReactiveType = [];

    public static bool IsReactiveProperty(Type typeToCheck, [NotNullWhen(true)] out Type? genericType)
    {
        if (!_genericTypeByReactiveType.TryGetValue(typeToCheck, out genericType))
        {
            var isReactive = ReflectionUtil.IsSubclassOfRawGeneric(typeof(R3.ReactiveProperty<>), typeToCheck);
            genericType = isReactive ? ReflectionUtil.GetGenericType(typeToCheck) : null;
            _genericTypeByReactiveType[typeToCheck] = genericType;
        }

        return genericType is not null;
    }
}
