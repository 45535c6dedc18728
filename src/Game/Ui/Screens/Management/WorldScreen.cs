namespace Grimhold.Ui;

/// <summary>Ties a screen to the running world. The frame outlives scenes, so a restart has to close it.</summary>
public sealed class WorldScreen : SceneComponent
{
    protected override void OnEnabled() => GameController.OnPreRestart += Close;

    protected override void OnDisabled() => GameController.OnPreRestart -= Close;

    private void Close()
    {
        if (Require<UIScreenBase>() is { IsStaying: true } screen) screen.UI_Close();
    }
}
