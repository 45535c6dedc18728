namespace Grimhold.Gameplay;

/// <summary>Shows a daily timer, and lets it count only meanwhile: its ticking makes garbage.</summary>
public sealed class DailyTimerLabel : SceneComponent
{
    private DailyCDTimer? _timer;

    public void Follow(DailyCDTimer timer)
    {
        Release();
        _timer = timer;
        if (IsActiveAndEnabled) OnEnabled();
    }

    protected override void OnEnabled()
    {
        _timer.IfAlive()?.AddText(Require<Label>());
        _timer.IfAlive()?.Enabled = true;
    }

    protected override void OnDisabled() => Release();

    private void Release()
    {
        _timer.IfAlive()?.texts.Clear();
        _timer.IfAlive()?.Enabled = false;
    }
}
