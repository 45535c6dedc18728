namespace Grimhold.Gameplay;

/// <summary>Notes which drinks are bought at a machine, and afterwards flies a can of each to the bar.</summary>
public sealed class DrinksParticleAnimation : SceneComponent
{
    /// <summary>One for each drink, in the order of <see cref="PowerUpDrinkType"/>.</summary>
    [Authored] public Effect[] _cans = [];

    [Authored] public Attractor _attractor = null!;

    private readonly HashSet<PowerUpDrinkType> _queue = [];

    public void PlayParticles()
    {
        foreach (var drink in _queue) _attractor.Fly(_cans[(int)drink], 1);
        ClearParticles();
    }

    public void ClearParticles() => _queue.Clear();

    protected override void OnEnabled() => PowerUpDrinkBuyItemPanel.OnPowerUpDrinkPurchased += OnPurchased;

    protected override void OnDisabled() => PowerUpDrinkBuyItemPanel.OnPowerUpDrinkPurchased -= OnPurchased;

    private void OnPurchased(PowerUpDrinkType drink) => _queue.Add(drink);
}
