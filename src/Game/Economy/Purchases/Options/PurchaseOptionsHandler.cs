using System.Diagnostics.CodeAnalysis;
using R3;

namespace Grimhold.Economy;

/// <summary>
/// Shows one purchase button for each way in which an offer can be paid, and reports on them by their option. Options
/// are found by type and identifier, whatever their cost; a call for one that is absent does nothing.
/// </summary>
public sealed class PurchaseOptionsHandler : Element
{
    /// <summary>The parent of the buttons that are made from templates.</summary>
    [Authored] public SceneObject buttonContainer = null!;

    /// <summary>A template is copied; a button that already stands in the scene is used as it is.</summary>
    [Authored] public SerializableDictionary<PurchaseType, PurchaseButton> buttonPrefabs = new();

    /// <summary>With these the handler builds its buttons by itself.</summary>
    [Authored] public List<PurchaseOptionData> purchaseConfig = [];

    [Inject] private readonly Container _container = null!;

    private readonly Dictionary<PurchaseOption, PurchaseButton> _spawnedButtons = [];
    private readonly HashSet<PurchaseButton> _sceneBoundPrefabs = [];

    /// <summary>Takes every listener off the registered buttons.</summary>
    private Action? _unsubscribe;

    /// <summary>Also raised once for each option when it is registered.</summary>
    public event Action<PurchaseOption, bool>? OnOptionAvailabilityChanged;

    /// <summary>Raised with whether the purchase succeeded, after the callback of the request.</summary>
    public event Action<PurchaseOption, bool>? OnPurchaseConcluded;

    public event Action<PurchaseOption>? OnPurchaseStart;

    public bool IsInitialized { get; private set; }

    public bool IsPurchaseInProgress { get; private set; }

    /// <summary>Replaces the buttons by one for each request.</summary>
    public void Initialize(params IEnumerable<PurchaseOptionRequest> requests)
    {
        SetUp();
        RemoveButtons();
        foreach (var request in requests) AddButton(request);

        // A button of the scene that nobody listens to would take its price and deliver nothing.
        foreach (var unused in _sceneBoundPrefabs.Except(_spawnedButtons.Values))
        {
            unused.SetDisableState(false);
            unused.Object.SetActive(false);
        }
    }

    public void SetInteractionStates(bool value) => Buttons().ForEach(button => button.IsInteractable = value);

    public void SetOptionInteractionState(PurchaseOption option, bool value) => Find(option)?.IsInteractable = value;

    public void SetOptionEnableStates(bool value) => Buttons().ForEach(button => button.IsEnabled = value);

    public void SetOptionEnableState(PurchaseOption option, bool value) => Find(option)?.IsEnabled = value;

    public void SetOptionActivationState(bool value) => Buttons().ForEach(button => button.Object.SetActive(value));

    public void SetOptionActivationState(PurchaseOption option, bool value) => Find(option)?.Object.SetActive(value);

    public void SetOptionText(PurchaseOption option, string text) => Find(option)?.SetText(text);

    public bool TryGetPurchaseButton(PurchaseOption option, [NotNullWhen(true)] out PurchaseButton? button) =>
        (button = Find(option)) is not null;

    protected override void OnWake() => SetUp();

    protected override void OnGone()
    {
        _sceneBoundPrefabs.Clear();
        RemoveButtons();
        (OnOptionAvailabilityChanged, OnPurchaseConcluded, OnPurchaseStart) = (null, null, null);
    }

    private void SetUp()
    {
        if (IsInitialized) return;

        IsInitialized = true;
        _sceneBoundPrefabs.UnionWith(buttonPrefabs.Values.Where(button => !button.Object.IsTemplate));
        if (purchaseConfig.Count > 0) Initialize(purchaseConfig.Select(data => data.GetOption(null)));
        else foreach (var button in _sceneBoundPrefabs) Register(button, default);
    }

    private void RemoveButtons()
    {
        _unsubscribe?.Invoke();
        foreach (var copy in _spawnedButtons.Values.Except(_sceneBoundPrefabs)) copy.Object.Destroy();
        _spawnedButtons.Clear();
        (_unsubscribe, IsPurchaseInProgress) = (null, false);
    }

    private void AddButton(PurchaseOptionRequest request)
    {
        var type = request.Option.PurchaseType;
        if (!buttonPrefabs.TryGetValue(type, out var prefab))
        {
            Log.Exception(new NullReferenceException($"Button prefab for {type} is null!"), this);
            return;
        }

        if (_spawnedButtons.ContainsKey(request.Option))
        {
            Log.Error($"Trying to register {type} twice!", this);
            return;
        }

        // A button of the scene serves one option: a second one of its type gets a copy.
        var isUsable = _sceneBoundPrefabs.Contains(prefab) && !_spawnedButtons.ContainsValue(prefab);
        var button = isUsable ? prefab : _container.Copy(prefab, buttonContainer);
        button.Object.SetActive(true);
        button.Initialize(request.ToButtonData());

        // A button that refused its option has no price, or still that of an earlier offer.
        if (button.PurchaseOption == request.Option) Register(button, request);
        else if (!isUsable) button.Object.Destroy();
    }

    private void Register(PurchaseButton button, PurchaseOptionRequest request)
    {
        var option = button.PurchaseOption;
        _spawnedButtons[option] = button;
        button.OnPurchaseStarted += Started;
        button.OnPurchaseComplete += Completed;
        button.OnPurchaseFailed += Failed;
        var availability = button.IsPurchasableReactive
            .Subscribe(isAvailable => OnOptionAvailabilityChanged?.Invoke(option, isAvailable));

        _unsubscribe += () =>
        {
            button.OnPurchaseStarted -= Started;
            button.OnPurchaseComplete -= Completed;
            button.OnPurchaseFailed -= Failed;
            availability.Dispose();
        };

        void Started()
        {
            IsPurchaseInProgress = true;
            OnPurchaseStart?.Invoke(option);
        }

        void Completed() => Conclude(option, request.OnPurchaseComplete, isPaid: true);

        void Failed() => Conclude(option, request.OnPurchaseFailed, isPaid: false);
    }

    private void Conclude(PurchaseOption option, Action? callback, bool isPaid)
    {
        Log.GuardEach(callback, this);
        IsPurchaseInProgress = false;
        OnPurchaseConcluded?.Invoke(option, isPaid);
    }

    private PurchaseButton? Find(PurchaseOption option)
    {
        SetUp();
        return _spawnedButtons.GetValueOrDefault(option).IfAlive();
    }

    private List<PurchaseButton> Buttons()
    {
        SetUp();
        return [.. _spawnedButtons.Values.Where(button => button.IsAlive())];
    }
}
