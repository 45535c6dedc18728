namespace Gameplay.NewRoomEnemyConfig.UI;

/// <summary>Puts an element at one height in the old heads-up display and at another in the new one.</summary>
public sealed class NewUIVerticalPosition : SceneComponent
{
    [Authored] public float _defaultYPosition;
    [Authored] public float _configYPosition = -175;
    [Authored] public Rect _object = null!;

    public async Task ApplyConfigPositionAdjustment(CancellationToken token)
    {
        await Wait.Until(static () => ConfigManager.Instance is { InitFinished: true }, token);
        var y = CanvasMain.HubConfig.IsNewUIEnabled ? _configYPosition : _defaultYPosition;
        _object.Position = _object.Position with { Y = y };
    }

    protected override void OnWake() => ApplyConfigPositionAdjustment(LifeToken).Forget();
}
