namespace Grimhold.Gameplay;

/// <summary>Shows a daily timer, which writes its text only while a label is there to read it.</summary>
public sealed class DailyTimerLabel : SceneComponent
{
    private DailyCDTimer? _timer;

    public void Follow(DailyCDTimer timer)
    {
        Release();
        _timer = timer;
        if (IsActiveAndEnabled) OnEnabled();
    }

    protected override void OnEnabled() => _timer.IfAlive()?.AddText(Require<Label>());

    protected override void OnDisabled() => Release();

    private void Release() => _timer.IfAlive()?.RemoveText(Require<Label>());
}
