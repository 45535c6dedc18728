using System.Diagnostics.CodeAnalysis;
using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>The two tables of a feature that runs timed events.</summary>
public sealed record EventConfiguration
{
    [CdnJsonProvider("event_data")] public DataDictionary<EventConfigurationData> EventData = new();

    [CdnJsonProvider("event_activation_data"), CsvConverter(typeof(EventActivationConfigurationSheetConverter))]
    public EventActivationConfiguration EventActivationData = new();
}

/// <summary>How long a run of an event lasts, and the rest after it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record EventConfigurationData : IIdentifiableData
{
    [JsonProperty("id")] public string Identifier { get; set; } = "";

    [JsonProperty("duration")] public uint DurationInSeconds { get; init; }

    [JsonProperty("cooldown")] public uint CooldownInSeconds { get; init; }

    /// <summary>Repairs the record. It runs after reading and before writing.</summary>
    public void RegulateData() =>
        Identifier = EventActivationConfigurationData.UsableIdentifier(Identifier, nameof(EventConfigurationData));

    [OnDeserialized]
    private void AfterReading(StreamingContext context) => RegulateData();

    [OnSerializing]
    private void BeforeWriting(StreamingContext context) => RegulateData();
}

/// <summary>The events of one scheduler, in the order that breaks ties.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record EventActivationConfiguration
{
    [JsonProperty("data")]
    public DataDictionary<EventActivationConfigurationData> ConfigurationData { get; init; } = new();

    public IReadOnlyList<EventActivationConfigurationData> Data => [.. ConfigurationData];

    public bool TryGetData(string id, [MaybeNullWhen(false)] out EventActivationConfigurationData data) =>
        ConfigurationData.TryGetData(id, out data);
}

/// <summary>Activations are written as JSON, so their sheet yields nothing.</summary>
public sealed class EventActivationConfigurationSheetConverter : RawSheetConverter
{
    protected override object? ConvertInternal(List<List<string>> rows, Type targetType) => null;
}
