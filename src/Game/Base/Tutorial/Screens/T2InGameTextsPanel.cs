namespace Grimhold.Base;

/// <summary>The texts of the first raid. All are hidden until somebody shows one.</summary>
public interface IT2InGameTextsPanel : IScreen
{
    /// <summary>The advice, in its order.</summary>
    List<SceneObject> InGameTexts { get; }

    /// <summary>For when the time has run out.</summary>
    SceneObject HintText { get; }

    SceneObject DieText { get; }
}

public sealed class T2InGameTextsPanel : UIScreen, IT2InGameTextsPanel
{
    [field: Authored] public List<SceneObject> InGameTexts { get; set; } = [];

    [field: Authored] public SceneObject HintText { get; set; } = null!;

    [field: Authored] public SceneObject DieText { get; set; } = null!;
}

/// <summary>Plays the transition on its object whenever that is shown or hidden.</summary>
public sealed class TutorialAnimationPanel : SceneComponent
{
    protected override void OnEnabled() => Aborted()?.AnimateOpen(Transform);

    protected override void OnDisabled() => Aborted()?.AnimateClose(Transform);

    private UITransition? Aborted()
    {
        var transition = Get<UITransition>();
        transition?.Abort();
        return transition;
    }
}
