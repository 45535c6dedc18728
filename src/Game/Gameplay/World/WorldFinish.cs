namespace Grimhold.Gameplay;

/// <summary>Ends the world, once, when its exit is reached.</summary>
public sealed class WorldFinish : SceneComponent
{
    /// <summary>How the hero leaves: the number of a <see cref="FinishKind"/>.</summary>
    [Authored] public int finishActionID;

    private bool _isFinished;

    public void Finish()
    {
        if (_isFinished) return;

        _isFinished = true;
        PlayerFinishActions.instance.DoFinishAction(finishActionID);
    }

    public void ResetFinished() => _isFinished = false;
}
