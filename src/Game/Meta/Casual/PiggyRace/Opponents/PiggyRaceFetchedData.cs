namespace Grimhold.Meta;

/// <summary>The standings of a race at one moment.</summary>
/// <param name="playerPositions">The best first.</param>
/// <param name="totalBank">The gems that are shared out at the end.</param>
public sealed record PiggyRaceFetchedData(PiggyRacePlayer[] playerPositions, int totalBank)
{
    public PiggyRacePlayer? GetPlayer(UserProfileData profileData) =>
        Array.Find(playerPositions, player => player.profileData == profileData);
}

/// <summary>A participant and his points.</summary>
public sealed record PiggyRacePlayer(UserProfileData profileData, int promotionScoreValue)
{
    public override string ToString() => $"Name: {profileData} - Position: {promotionScoreValue}";
}
