namespace Gameplay.NewRoomEnemyConfig.UI;

/// <summary>Opens and closes the drawer, and shows a dot while something in it waits to be collected.</summary>
public sealed class LeftHubButton : SceneComponent
{
    private const float CheckSeconds = 0.5f;

    /// <summary>The badges of the entries. That of a hidden entry does not count.</summary>
    [Authored] public List<SceneObject> _notifObjects = [];

    /// <summary>The dot.</summary>
    [Authored] public SceneObject _notificationImage = null!;

    /// <summary>Active while the drawer is open.</summary>
    [Authored] public SceneObject _hubObject = null!;

    [Authored] public Button _hubButton = null!;
    [Authored] public Button _hubCloseButton = null!;

    private float _timeBeforeNextCheck;

    public void OnHubClick() => _hubObject.SetActive(true);

    public void OnHubCloseClick() => _hubObject.SetActive(false);

    public bool IsAnyNotifObjectActive() => _notifObjects.Exists(static badge => badge.IsActive);

    protected override void OnEnabled()
    {
        _hubButton.OnClick.Add(OnHubClick);
        _hubCloseButton.OnClick.Add(OnHubCloseClick);
    }

    protected override void OnDisabled()
    {
        _hubButton.OnClick.Remove(OnHubClick);
        _hubCloseButton.OnClick.Remove(OnHubCloseClick);
    }

    protected override void OnUpdate()
    {
        _timeBeforeNextCheck -= Time.RealDelta;
        if (_timeBeforeNextCheck > 0) return;

        _timeBeforeNextCheck = CheckSeconds;
        _notificationImage.SetActive(IsAnyNotifObjectActive() && LevelController.instance.totalLvl != 1);
    }
}
