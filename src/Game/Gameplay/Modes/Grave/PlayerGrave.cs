namespace Grimhold.Gameplay;

/// <summary>The grave in the world. Its object carries the trigger.</summary>
public sealed class PlayerGrave : SceneComponent
{
    [Authored] public GraveInteraction graveInteraction = null!;
    [Authored] public GraveAnimator _graveAnimator = null!;
    [Authored] public Collider _interactionCollider = null!;

    /// <summary>Seconds after it has appeared in which it cannot be touched.</summary>
    [Authored] public float _interactionDelay = 1.5f;

    /// <summary>Shown only on a grave that holds loot.</summary>
    [Authored] public SceneObject[] lootRelatedItems = [];

    [Authored] public readonly WiredEvent OnTouched = new();

    private Delay _arming;

    public void Toggle(bool state, bool containsLoot)
    {
        Object.SetActive(state);
        foreach (var item in lootRelatedItems) item.SetActive(containsLoot);
        if (!state) return;

        _graveAnimator.ResetTransforms();
        _graveAnimator.CreateAnimationSequence();
        Haptics.Light();
        Arm();
    }

    /// <summary>After the delay it notices even a hero who stands on it already, as one who came back there.</summary>
    public void Arm()
    {
        _interactionCollider.Enabled = false;
        _arming.Cancel();
        if (Object.IsActive) _arming = After(_interactionDelay, () => _interactionCollider.Enabled = true);
    }

    public void SetPosition(Vector3 position) => Transform.Position = position;

    public void CollectLoot() => _graveAnimator.OutVfx();

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag == Tags.Player) OnTouched.Invoke();
    }
}

/// <summary>Says on the grave's indicator that the first recovery is free.</summary>
public sealed class PlayerGraveTutorialIndicator : Element
{
    public void Toggle(bool state) => Object.SetActive(state);

    // The indicator turns to point the way; the word stays upright.
    protected override void OnLateUpdate() => Transform.Rotation = Quaternion.Identity;
}
