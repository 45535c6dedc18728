namespace Grimhold.Gameplay;

/// <summary>A station that stands only during a run.</summary>
public sealed class RogueliteStation : SceneComponent
{
    protected override void OnEnabled()
    {
        if (!RogueliteUtils.Config.IsConfigActive) Object.SetActive(false);
    }
}

/// <summary>After a death, leads the player to a hat that he can pay for, until he has looked at the hats.</summary>
public sealed class RogueliteHatStationArrow : SceneComponent
{
    [Authored] public SceneObject _helpArrow = null!;

    public void ToggleArrow(bool state) => _helpArrow.SetActive(state);

    protected override void OnEnabled()
    {
        UpgradeUIInstance.OnHatsOpened += OnHatsOpened;
        GameEventController.instance.Register(GameEvent.PlayerDeath, OnPlayerDeath);
    }

    protected override void OnDisabled()
    {
        UpgradeUIInstance.OnHatsOpened -= OnHatsOpened;
        GameEventController.instance.Unregister(GameEvent.PlayerDeath, OnPlayerDeath);
    }

    private void OnHatsOpened() => ToggleArrow(false);

    private void OnPlayerDeath(GameEvent gameEvent, float value) =>
        ToggleArrow(NewUpgradeController.Instance.HatsUpgrades.HasAnyUpgradeAvailable(ignoreGems: true));
}
