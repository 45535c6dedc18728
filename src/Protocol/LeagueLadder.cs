namespace Grimhold.Protocol;

/// <summary>What the game and its server both know of the leagues.</summary>
public static class LeagueLadder
{
    /// <summary>For each league, the stars at which a player leaves it. Nobody leaves the last.</summary>
    public static readonly IReadOnlyList<int> MaxScores = [50, 100, 150, 200, 400, 700, 1200, 1600, 2000, 4000];

    /// <summary>The three rivals who lead the last league. The lower leagues show them as the goal.</summary>
    public static readonly IReadOnlyList<(string Name, int Stars)> Champions =
        [("GrimQueen", 6650), ("Sir_Sprocket", 6240), ("NightOwl77", 5894)];

    public static int LastLeague => MaxScores.Count - 1;

    /// <summary>The id of one of the game's built-in portraits.</summary>
    public static string AvatarId(int number) => $"Avatars_Atlas_{number}";
}
