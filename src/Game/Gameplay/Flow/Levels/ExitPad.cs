namespace Grimhold.Gameplay;

/// <summary>The trigger at the end of a world. It waits out the loading, since a saved hero may stand in it.</summary>
public sealed class ExitPad : SceneComponent
{
    /// <summary>Raised once, when the hero stands on the pad.</summary>
    [Authored] public readonly WiredEvent onReached = new();

    private bool _isReached;

    protected override void OnTriggerStay(Collider other)
    {
        if (_isReached || other.Object.Tag != Tags.Player || GameController.isOnLoading) return;
        if (PlayerHealth.instance.IsDown) return;

        _isReached = true;
        onReached.Invoke();
    }
}
