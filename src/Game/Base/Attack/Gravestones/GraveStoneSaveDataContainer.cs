using Newtonsoft.Json;

namespace Gameplay.BaseAttackDefenceFeature.OpponentGravestones;

/// <summary>A gravestone that has been claimed.</summary>
/// <param name="EndSeconds">The end of its attack's revenge window, in Unix seconds.</param>
public readonly record struct GraveClaimData(
    [property: JsonProperty("user_id")] string UserID, [property: JsonProperty("end_utc")] long EndSeconds)
{
    public DateTimeOffset End => DateTimeOffset.FromUnixTimeSeconds(EndSeconds);
}

/// <summary>Remembers claimed gravestones until their attacks expire, so that none comes back.</summary>
public sealed class GraveStoneSaveDataContainer : DataContainer
{
    [JsonProperty("claimed_graves")] private List<GraveClaimData> _graveClaimData = new(16);

    public override void OnLoaded()
    {
        if (_graveClaimData.RemoveAll(claim => claim.End <= Clock.Instant) > 0) SetDirty();
    }

    public void LogClaim(BaseDefenceData baseDefenceData)
    {
        if (IsClaimed(baseDefenceData)) return;

        _graveClaimData.Add(ClaimOf(baseDefenceData));
        SetDirty();
    }

    /// <summary>An attack that has expired counts as claimed.</summary>
    public bool IsClaimed(BaseDefenceData baseDefenceData) =>
        Clock.Instant >= baseDefenceData.EndAttackTime || _graveClaimData.Contains(ClaimOf(baseDefenceData));

    private static GraveClaimData ClaimOf(BaseDefenceData attack) =>
        new(attack.BaseUserData.Identity, attack.EndAttackTime.ToUnixTimeSeconds());
}
