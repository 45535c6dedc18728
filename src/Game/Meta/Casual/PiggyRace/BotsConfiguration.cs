using Newtonsoft.Json;

namespace Zentar.ZentarKitIntegration.Load;

/// <summary>The simulated players.</summary>
public sealed class BotsConfiguration : DeserializedConfiguration<BotsConfigDeserialized>;

/// <summary>The list of the bots. A bot's place in it chooses its avatar.</summary>
public sealed class BotsConfigDeserialized
{
    [CdnJsonProvider("bots")] public List<BotConfig> Bots = [];
}

/// <summary>One bot and the name that it shows.</summary>
public sealed class BotConfig
{
    [JsonProperty("id")] public string Id = "";
    [JsonProperty("name")] public string Name = "";
}
