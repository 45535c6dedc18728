namespace Grimhold.Progression;

/// <summary>The gear's own button on the heads-up display. With the gear hall alone there is none.</summary>
public sealed class GearsOpenButton : SceneComponent
{
    [Authored] public UINotific Notific = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    private (int Revision, BigInteger Money)? _checked;

    public void OnClicked() => _uiManager.TryOpen<IGearsGlobalView>();

    public void Display(bool enable, bool hasNotif)
    {
        Object.SetActive(enable);
        Notific.SetActiveNotific(hasNotif);
    }

    protected override void OnWake()
    {
        if (!RemoteConfigLoader.GearsRemoteConfig.IsEnable) Object.SetActive(false);
    }

    protected override void OnUpdate()
    {
        var state = (GearEvents.Revision, ChestsManager.GetCurrency(GearInstance.Currency));
        if (state == _checked) return;

        _checked = state;
        Display(enable: true, GearsManager.Instance.ShouldShowNotif());
    }
}

/// <summary>Hides its object while there is no gear in the game.</summary>
public sealed class HideOnNoInventory : SceneComponent
{
    protected override void OnEnabled()
    {
        if (!GearsManager.IsActivated) Object.SetActive(false);
    }
}
