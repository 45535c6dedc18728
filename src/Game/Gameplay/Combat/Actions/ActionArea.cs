namespace Grimhold.Gameplay;

/// <summary>A patch of floor that notices the hero, and may fill up while he stays.</summary>
public sealed class ActionArea : SceneComponent
{
    [Authored] public readonly WiredEvent onEnter = new();

    /// <summary>Hides the whole area when it has filled.</summary>
    [Authored] public bool hideOnComplete = true;

    /// <summary>If the area stays when it has filled, this hides its fill.</summary>
    [Authored] public bool hideFillOnComplete;

    /// <summary>It fills while the hero stands in it.</summary>
    [Authored] public bool useFiller = true;

    /// <summary>It opens a screen, which a hero whom a new scene puts onto it has not come for.</summary>
    [Authored] public bool OpensScreen;

    [Authored] public readonly WiredEvent onFillComplete = new();
    [Authored] public readonly WiredEvent onExit = new();
    [Authored] public SceneObject fillerObj = null!;
    [Authored] public SceneObject colliderObj = null!;
    [Authored] public Animator anims = null!;

    /// <summary>A hidden area ignores the hero.</summary>
    public bool isHidden { get; private set; } = true;

    public void SetHidden(bool value)
    {
        isHidden = value;
        fillerObj.SetActive(false);
        colliderObj.SetActive(!value);
        anims.Trigger(value ? "OnHide" : "OnExit");
    }

    public void OnEnter()
    {
        if (isHidden || (OpensScreen && GameController.isOnLoading)) return;

        if (useFiller) fillerObj.SetActive(true);
        onEnter.Invoke();
        if (!isHidden) anims.Trigger("OnEnter");
    }

    public void OnExit()
    {
        if (isHidden) return;

        fillerObj.SetActive(false);
        onExit.Invoke();
        if (!isHidden) anims.Trigger("OnExit");
    }

    public void OnFillComplete()
    {
        onFillComplete.Invoke();
        if (hideOnComplete) SetHidden(true);
        else if (hideFillOnComplete) fillerObj.SetActive(false);
    }

    protected override void OnEnabled() => SetHidden(false);
}
