namespace Grimhold.Gameplay;

/// <summary>Stand-in for the limited lives: no mode counts them, so the hero always comes back.</summary>
public sealed class LimitedLivesSystemController : StandIn<LimitedLivesSystemController>
{
    /// <summary>The lives left in each mode that counts them.</summary>
    public Dictionary<GameMode, uint> Lives { get; } = [];

    public bool IsActiveForMode(GameMode gameMode) => Lives.ContainsKey(gameMode);

    public uint GetTotalLives(GameMode gameMode) => Lives.GetValueOrDefault(gameMode);
}
