namespace Grimhold.Gameplay;

/// <summary>The frost over the view of a freezing hero.</summary>
public interface IFreezingScreen : IScreen;

/// <summary>Whose frost is shown.</summary>
public sealed class FreezingScreenProperties : ScreenPropertiesBase
{
    public PlayerFreezing? Target;
}

/// <summary>Frost that grows while the hero's grace time runs out.</summary>
public sealed class FreezingScreen : UIScreen<FreezingScreenProperties>, IFreezingScreen
{
    /// <summary>Its opacity is the strength of the frost.</summary>
    [Authored] public Group _canvasGroup = null!;

    /// <summary>Shown while the cold hurts.</summary>
    [Authored] public SceneObject _freezingDamage = null!;

    protected override void OnOpening() => Show(0);

    protected override void OnUpdate()
    {
        if (Properties?.Target is { } target) Show(target.FreezingRatio);
    }

    // The screen outlives the scene, and must not keep a reference to the hero.
    protected override void OnClosing() => Properties.Target = null;

    private void Show(float ratio)
    {
        _canvasGroup.Alpha = ratio;
        _freezingDamage.SetActive(ratio >= 1);
    }
}
