using Newtonsoft.Json;

namespace Grimhold.Gameplay;

/// <summary>One line of a room's list of enemies.</summary>
/// <param name="maxCount">How many of the type the room holds.</param>
/// <param name="respawnDelay">Seconds from a death to the arrival of the replacement.</param>
public readonly record struct EnemySpawnData(
    [property: JsonProperty] EnemieType enemieType,
    [property: JsonProperty] int maxCount,
    [property: JsonProperty] float respawnDelay);
