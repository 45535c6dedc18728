/*
 * Keeps the day's remaining boxes in Prefs, so the count survives a restart, while the flag for a
 * spawned box lives only in memory.
 */
namespace Grimhold.Gameplay;

/// <summary>Counts the flying boxes that are left today.</summary>
public sealed class BossAttackFlyingBoxController : SceneService<BossAttackFlyingBoxController>
{
    private const string BoxesLeftKey = "BossAttack_FlyingBoxesLeft";

    [Authored] public int dailyBoxesAmount;

    public int boxesLeft
    {
        get => Prefs.GetInt(BoxesLeftKey, dailyBoxesAmount);
        private set => Prefs.SetInt(BoxesLeftKey, value);
    }

    public bool hasBoxSpawned { get; private set; }

    public bool HasBoxesLeft() => boxesLeft > 0;

    public void OnBoxSpawned() => hasBoxSpawned = true;

    public void OnBoxKilled()
    {
        hasBoxSpawned = false;
        // Falls on the kill, not the spawn, so a box left alive costs nothing.
        boxesLeft--;
    }

    public void ResetBoxesLeft() => boxesLeft = dailyBoxesAmount;
}
