namespace Util;

/// <summary>Keeps its screen open through a restart of play, and closes it when the next world is built.</summary>
public sealed class CloseScreenOnWorldRestart : SceneComponent
{
    private UIScreenBase? _screen;

    protected override void OnWake()
    {
        if (!TryGet(out _screen)) Object.Remove(this);
    }

    protected override void OnEnabled() => GameController.OnPreRestart += OnGameRestart;

    protected override void OnDisabled()
    {
        GameController.OnPreRestart -= OnGameRestart;
        WorldsController.OnActiveWorldChanged -= OnWorldInitialized;
    }

    private void OnGameRestart() => WorldsController.OnActiveWorldChanged += OnWorldInitialized;

    private void OnWorldInitialized()
    {
        WorldsController.OnActiveWorldChanged -= OnWorldInitialized;
        _screen.IfAlive()?.UI_Close();
    }
}
