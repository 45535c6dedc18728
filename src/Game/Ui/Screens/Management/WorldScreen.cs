namespace Grimhold.Ui;

/// <summary>Ties a screen to the running world. The frame outlives scenes, so a restart has to close it.</summary>
public sealed class WorldScreen : SceneComponent
{
    /// <summary>Stops the game for as long as the screen is shown.</summary>
    [Authored] public bool Pauses;

    protected override void OnEnabled()
    {
        GameController.OnPreRestart += Close;
        if (Pauses) TimeManager.Pause(this);
    }

    protected override void OnDisabled()
    {
        GameController.OnPreRestart -= Close;
        if (Pauses) TimeManager.Unpause(this);
    }

    private void Close()
    {
        if (Require<UIScreenBase>() is { IsStaying: true } screen) screen.UI_Close();
    }
}
