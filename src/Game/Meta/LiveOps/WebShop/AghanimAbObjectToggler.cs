using R3;

namespace Grimhold.Meta;

/// <summary>Shows its object while the web shop is active or, the other way round, in a game that has none.</summary>
[HookOrder(9)]
public sealed class AghanimAbObjectToggler : SceneComponent
{
    /// <summary>Whether the object belongs to the game with the web shop.</summary>
    [Authored] public bool shouldBeEnabled = true;

    [Authored] public readonly WiredEvent<bool> onActivationChanged = new();

    [Inject] private readonly IapPurchaseManager _purchaseManager = null!;

    private IDisposable? _levelChanges;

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

        _purchaseManager.OnPurchaseComplete += OnPurchased;
        _purchaseManager.OnRestored += OnPurchased;
        _levelChanges = DataManager.Instance.Get<ProgressData>().StoryLevelReactive
            .Subscribe(_ => SetActivation(Config.IsActive));
    }

    protected override void OnGone()
    {
        _levelChanges?.Dispose();
        _purchaseManager.OnPurchaseComplete -= OnPurchased;
        _purchaseManager.OnRestored -= OnPurchased;
    }

    private void OnPurchased(string productId) => SetActivation(Config.IsActive);
}
