namespace Grimhold.Meta;

/// <summary>Stand-in for the screen of the piggy race: it never opens.</summary>
public static class PiggyRaceRaceScreen
{
    /// <summary>Raised with the player's place each time that the screen opens on a finished race.</summary>
    public static event Action<int>? OnPiggyFinished;

    internal static void RaisePiggyFinished(int position) => OnPiggyFinished?.Invoke(position);
}
