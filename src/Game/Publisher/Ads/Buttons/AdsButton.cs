namespace Grimhold.Publisher;

/// <summary>Lets the button on its object be pressed only while a rewarded video is ready.</summary>
public sealed class AdsButton : SceneComponent
{
    /// <summary>Real seconds between two checks.</summary>
    [Authored] public float checkCD = 1;

    /// <summary>Shown while it can be pressed, and while it cannot.</summary>
    [Authored] public SceneObject? activeBody, dActiveBody;

    [Authored] public readonly WiredEvent<bool> onStateChanged = new();

    private float _sinceCheck;

    public bool isActive { get; private set; }

    public void Check()
    {
        if (isActive != ZentarKit.IsRewardedVideoAvailable()) Apply();
    }

    protected override void OnEnabled() => Apply();

    protected override void OnUpdate()
    {
        _sinceCheck += Time.RealDelta;
        if (_sinceCheck < checkCD) return;

        _sinceCheck -= checkCD;
        Check();
    }

    private void Apply()
    {
        Require<Button>().Interactable = isActive = ZentarKit.IsRewardedVideoAvailable();
        activeBody?.SetActive(isActive);
        dActiveBody?.SetActive(!isActive);
        onStateChanged.Invoke(isActive);
    }
}
