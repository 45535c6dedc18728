namespace Grimhold.Gameplay;

/// <summary>The drinks on the heads-up display: a button that unfolds them. It shows after the first drink.</summary>
public sealed class PowerUpDrinksSelectPanel : SceneService<PowerUpDrinksSelectPanel>
{
    [Authored] public SceneObject _body = null!;
    [Authored] public Button _toggleButton = null!;

    /// <summary>Points in the direction in which the next press moves the drinks.</summary>
    [Authored] public Transform _toggleImage = null!;

    /// <summary>Holds the drinks.</summary>
    [Authored] public SceneObject _items = null!;

    [Authored] public DrinksParticleAnimation _particles = null!;

    public bool isOpen => _items.IsActiveSelf;

    public void SetFirstOpening()
    {
        _body.SetActive(true);
        if (!isOpen) SwitchOpen();
    }

    protected override void OnStarted()
    {
        _toggleButton.OnClick.Add(SwitchOpen);
        _body.SetActive(PowerUpDrinksController.IsEnabled && PowerUpDrinksController.IsAnyDrinkBought);
    }

    private void SwitchOpen()
    {
        _items.SetActive(!isOpen);
        _toggleImage.LocalEuler = new Vector3(0, 0, isOpen ? 180 : 0);
        if (isOpen) ZKAnalytics.SendBoostersPanelOpened();
    }
}
