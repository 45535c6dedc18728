namespace Grimhold.Gameplay;

public interface IPowerUpDrinksIntroPanel : IScreen;

public interface IPowerUpDrinksBuyPanel : IScreen;

public interface IPowerUpDrinksSelectAnimationPanel : IScreen;

/// <summary>Says what drinks are, at the first visit to a machine.</summary>
public sealed class PowerUpDrinksIntroPanel : UIScreen, IPowerUpDrinksIntroPanel
{
    public override ScreenType ScreenType => ScreenType.Popup;
}

/// <summary>The machine's offer. Each of its items sells one drink by itself.</summary>
public sealed class PowerUpDrinksBuyPanel : UIScreen, IPowerUpDrinksBuyPanel
{
    public override ScreenType ScreenType => ScreenType.Popup;
}

/// <summary>Flies the button of the drinks bar to its place, and waits for a press on it.</summary>
public sealed class PowerUpDrinksSelectAnimationPanel : UIScreen, IPowerUpDrinksSelectAnimationPanel
{
    /// <summary>Where the button lands. It is laid over the bar's own.</summary>
    [Authored] public Rect _target = null!;

    protected override void OnUpdate()
    {
        if (PowerUpDrinksSelectPanel.instance is { } bar) _target.Transform.Position = bar.Transform.Position;
    }
}
