using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Grimhold.Engine;

/// <summary>Keeps unmarked members out of written JSON, so that a new helper property never changes a save.</summary>
internal sealed class MarkedMembersResolver : DefaultContractResolver
{
    protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization)
    {
        var members = base.CreateProperties(type, memberSerialization);
        var isAnonymous = type.IsDefined(typeof(CompilerGeneratedAttribute));
        var isFrameworkType = type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true;
        if (isAnonymous || isFrameworkType || type.IsDefined(typeof(JsonObjectAttribute))) return members;

        var marksAny = members.Any(member => member.HasMemberAttribute);
        foreach (var member in members.Where(member => !member.HasMemberAttribute))
        {
            if (marksAny) member.Ignored = true;
            else member.ShouldSerialize = _ => false;
        }

        return members;
    }

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);

        // A "null" in place of a list or map would break all who use it, at every start.
        if (property.PropertyType!.IsAssignableTo(typeof(ICollection)))
            property.NullValueHandling = NullValueHandling.Ignore;

        if (property.Writable || !property.HasMemberAttribute) return property;

        // A marked property without a setter would be saved and then silently not loaded.
        const BindingFlags Hidden = BindingFlags.Instance | BindingFlags.NonPublic;
        if (member.DeclaringType!.GetField($"<{member.Name}>k__BackingField", Hidden) is { } field)
        {
            property.ValueProvider = new ReflectionValueProvider(field);
            property.Writable = true;
        }

        return property;
    }

    // Most types are read once at start-up, where compiling an accessor costs more than it ever saves.
    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) =>
        new ReflectionValueProvider(member);
}
