namespace Grimhold.Gameplay;

/// <summary>Shows on the living hero which drinks are running.</summary>
public sealed class PowerUpDrinksVisualHandler : SceneComponent
{
    /// <summary>One for each drink, in the order of <see cref="PowerUpDrinkType"/>.</summary>
    [Authored] public SceneObject[] _visuals = [];

    /// <summary>While this is true, shots burn and shake the camera.</summary>
    public static bool IsFireDrinkActive => PowerUpDrinksStatsHandler.IsFireActive;

    protected override void OnStarted() => Enabled = PowerUpDrinksController.IsEnabled;

    protected override void OnUpdate()
    {
        for (var i = 0; i < _visuals.Length; i++)
        {
            var isShown = PowerUpDrinksStatsHandler.IsActive((PowerUpDrinkType)i) && !PlayerHealth.instance.isDead;
            _visuals[i].SetActive(isShown);
        }
    }
}
