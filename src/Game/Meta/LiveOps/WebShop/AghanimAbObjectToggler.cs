using R3;

namespace Grimhold.Meta;

/// <summary>Shows its object while the web shop is active or, the other way round, in a game that has none.</summary>
[HookOrder(9)]
public sealed class AghanimAbObjectToggler : SceneComponent
{
    /// <summary>Whether the object belongs to the game with the web shop.</summary>
    [Authored] public bool shouldBeEnabled = true;

    [Authored] public readonly WiredEvent<bool> onActivationChanged = new();

    private IDisposable? _changes;

    private static AghanimConfiguration Config => ConfigManager.Instance.Get<AghanimConfiguration>();

    public void SetActivation(bool isFeatureActive)
    {
        Object.SetActive(isFeatureActive == shouldBeEnabled);
        onActivationChanged.Invoke(isFeatureActive == shouldBeEnabled);
    }

    protected override void OnStarted()
    {
        if (Config.IsEnabled != shouldBeEnabled)
        {
            onActivationChanged.Invoke(false);
            Object.Destroy();
            return;
        }

        _changes = Config.IsActiveReactive.Subscribe(SetActivation);
    }

    protected override void OnGone() => _changes?.Dispose();
}
