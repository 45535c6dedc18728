using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Grimhold.Persistence;

/// <summary>
/// Fills a container from its document. A null where the container's type declares none would load without an error and
/// break the game later, at every start, so it is left out.
/// </summary>
internal static class SavedDocument
{
    private static readonly IContractResolver Contracts = Json.Settings().ContractResolver!;

    /// <summary>To ask the runtime for one takes longer than to read the value.</summary>
    private static readonly Dictionary<JsonProperty, NullabilityInfo?> Declarations = [];

    public static void Fill(DataContainer container, string document)
    {
        if (document.Contains("null", StringComparison.Ordinal))
        {
            var values = Json.Read<JObject>(document);
            if (DropNulls(values, container.GetType(), null)) document = values.ToString(Formatting.None);
        }

        Json.Fill(container, document, JsonLists.Replace);
    }

    /// <summary>Returns whether it has removed any.</summary>
    private static bool DropNulls(JToken parent, Type type, NullabilityInfo? declared)
    {
        var contract = Contracts.ResolveContract(type);
        var hasDropped = false;
        foreach (var child in parent.Children().ToList())
        {
            var value = (child as JProperty)?.Value ?? child;
            if (Declaration(contract, declared, child) is not { } inner) continue;

            var isStray = value.Type == JTokenType.Null && inner.ReadState == NullabilityState.NotNull;

            // The positions in an array have a meaning, and a new one is full of nulls.
            if (isStray && !type.IsArray) child.Remove();
            hasDropped |= isStray || DropNulls(value, inner.Type, inner);
        }

        return hasDropped;
    }

    private static NullabilityInfo? Declaration(JsonContract contract, NullabilityInfo? declared, JToken child)
    {
        if (contract is not JsonObjectContract record)
            return declared?.ElementType ?? declared?.GenericTypeArguments.LastOrDefault();

        var property = child is JProperty named ? record.Properties.GetClosestMatchProperty(named.Name) : null;
        if (property is null) return null;

        if (!Declarations.TryGetValue(property, out var found)) Declarations[property] = found = Find(property);
        return found;
    }

    private static NullabilityInfo? Find(JsonProperty property)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return property.DeclaringType!.GetMember(property.UnderlyingName!, Any).FirstOrDefault() switch
        {
            FieldInfo field => new NullabilityInfoContext().Create(field),
            PropertyInfo member => new NullabilityInfoContext().Create(member),
            _ => null,
        };
    }
}
