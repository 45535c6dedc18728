/*
 * Raises wired events for the arena of the timed survival, one when it starts and one when a
 * caller reports its completion.
 */
namespace Grimhold.Gameplay;

/// <summary>The arena of the timed survival.</summary>
public sealed class DMWorld : SceneComponent
{
    [Authored] public DMEnemiesSpawner dMEnemiesSpawner = null!;
    [Authored] public readonly WiredEvent onStart = new();
    [Authored] public readonly WiredEvent onComplete = new();

    public void OnComplete() => onComplete.Invoke();

    protected override void OnStarted() => onStart.Invoke();
}
