namespace Grimhold.Gameplay;

/// <summary>A patch of floor that asks for loot. What it has been given is saved in a wallet of its own.</summary>
public sealed class LootDropArea : SceneComponent
{
    private const float CompletionDelay = 0.1f;

    /// <summary>Names its wallet within the world.</summary>
    [Authored] public string key = "";

    /// <summary>Makes it wait for its owner's <see cref="CustomInit"/> instead of loading when it starts.</summary>
    [Authored] public bool customInit = true;

    [Authored] public bool hideOnComplete = true;

    /// <summary>Empties it once it is complete. What it opened saves its own state.</summary>
    [Authored] public bool resetOnComplete = true;

    /// <summary>Shows it again after it was emptied.</summary>
    [Authored] public bool activateAfterRestart;

    /// <summary>Where the pieces land.</summary>
    [Authored] public Transform dropEndTransform = null!;

    /// <summary>Lets the remote settings put <see cref="alternateLootDatas"/> in force.</summary>
    [Authored] public bool useAlternativeCost;

    [Authored] public ReqLootData[] reqLootDatas = [];
    [Authored] public ReqLootData[] alternateLootDatas = [];
    [Authored] internal RoomObjective? _objective;

    /// <summary>Raised whenever it is loaded or reset unpaid.</summary>
    [Authored] public readonly WiredEvent onNotComplete = new();

    /// <summary>Raised when it has been paid, and whenever it is loaded as paid.</summary>
    [Authored] public readonly WiredEvent onComplete = new();

    /// <summary>The room to report as opened; negative for none.</summary>
    [Authored] public int useRoomAnalyticsID = -1;

    /// <summary>How often its price counts in the sums of the <see cref="WorldLootCalculator"/>.</summary>
    [Authored] public int countForLootCalculator = 1;

    public bool isComplete;

    private LootDataContainer? _wallets;
    private CancellationTokenRegistration _listening;
    private string _walletId = "";

    public RoomObjective? Objective => _objective;

    public bool IsLoaded { get; private set; }

    private LootDataContainer Wallets => _wallets ??= DataManager.Instance.Get<LootDataContainer>();

    private Animator? anims => field ??= Get<Animator>();

    private ReqLootVisual? reqLootVisual => field ??= FindBelow<ReqLootVisual>(includeInactive: true);

    private bool AreAllMet => Array.TrueForAll(GetReqLootData(), static requirement => requirement.complete);

    public void CustomInit() => LoadData();

    /// <summary>The requirements in force.</summary>
    public ReqLootData[] GetReqLootData() =>
        useAlternativeCost && alternateLootDatas.Length > 0 && RemoteConfigLoader.RoomOpenRequirementConfig.isEnabled
        && ConfigManager.Instance.Get<RoomRequirementAlternateConfig>().IsEnabled
            ? alternateLootDatas
            : reqLootDatas;

    public void AddLoot(LootType lootType, BigInteger amount) =>
        Wallets.AddLoot(lootType, amount, new(Placement.world, LootUtility.CurrentWorldName), wallet: this);

    public void Complete()
    {
        StopListening();
        if (IsGone) return;

        if (useRoomAnalyticsID >= 0)
        {
            var paid = new Dictionary<LootType, BigInteger>();
            GetLootReqForAnalytics(paid);
            ZKAnalytics.SendRoomOpen(useRoomAnalyticsID, paid, key, isSafeRoom: false, ignorePrestigeUpdate: false);
        }

        if (IsActiveAndEnabled) After(CompletionDelay, OnComplete);
        else OnComplete();
    }

    /// <summary>Empties it in the next frame.</summary>
    public void ResetDatas()
    {
        if (WorldsController.instance?.currentWorld is { } world) Empty(this, world.worldName).Forget();
    }

    /// <summary>Empties it and lets it be paid again.</summary>
    public void SetReset()
    {
        ResetDatas();
        Listen();
        onNotComplete.Invoke();
    }

    public void SetNewReqAmount(int amount)
    {
        GetReqLootData()[0].reqAmount = amount;
        UpdateLootVisual();
    }

    /// <summary>Whether the player carries the whole price, whatever he has paid already.</summary>
    public bool CanBeCompleted() => Array.TrueForAll(GetReqLootData(), static requirement =>
        PlayerLootCollector.instance.lootContainer.EnoughtLoot(requirement.lootType, requirement.ReqAmount));

    public bool IsDone() => IsLoaded && isComplete;

    public void HideOnComplete()
    {
        isComplete = true;
        Hide();
    }

    public void Hide() => SetActive(false);

    public void SetActive(bool value) => Object.SetActive(value);

    public void SetKey(string value) => key = value;

    public void PlayPulseAnim() => anims?.Trigger("Pulse");

    public void OnEnter() => anims?.Set("IsEntered", true);

    public void OnExit() => anims?.Set("IsEntered", false);

    public void UpdateLootVisual() => reqLootVisual?.SetData(GetReqLootData());

    public void GetLootReqForAnalytics(Dictionary<LootType, BigInteger> requiredLootDict)
    {
        foreach (var wanted in GetReqLootData())
            requiredLootDict[wanted.lootType] = requiredLootDict.GetValueOrDefault(wanted.lootType) + wanted.reqAmount;
    }

    protected override void OnEnabled()
    {
        if (IsLoaded) Listen();
    }

    protected override void OnStarted()
    {
        if (!customInit) LoadData();
    }

    private void LoadData()
    {
        LootMigrationDataHelper.TryMigrateDropArea(Wallets, this);
        _walletId = LootUtility.GetSaveDataIDForDropArea(this);

        foreach (var requirement in GetReqLootData())
        {
            // Every opening of a room loads the offered zones again, also one that has pieces on their way.
            var flying = BigInteger.Max(0, requirement.currAmountForCheck - requirement.currAmount);
            requirement.SetDelivered(BigInteger.Max(0, Wallets.GetLoot(requirement.lootType, _walletId)));
            requirement.currAmountForCheck = requirement.currAmount + flying;
        }

        isComplete = AreAllMet;
        if (!isComplete) Listen();
        (isComplete ? onComplete : onNotComplete).Invoke();

        if (isComplete && hideOnComplete) Hide();
        else UpdateLootVisual();
        IsLoaded = true;
    }

    private void OnLootValueChanged(string dataId, LootType lootType, BigInteger balance)
    {
        if (dataId != _walletId) return;

        foreach (var requirement in GetReqLootData())
        {
            if (requirement.lootType != lootType) continue;
            if (requirement.complete) return;

            requirement.SetDelivered(balance);
            reqLootVisual?.UpdateReqLootVisual(requirement);
            if (requirement.complete && AreAllMet) Complete();
        }
    }

    private void OnComplete()
    {
        StopListening();
        if (resetOnComplete) ResetDatas();
        if (Object.IsActive) reqLootVisual?.Celebrate();
        if (hideOnComplete) Hide();

        isComplete = true;
        onComplete.Invoke();
        DataManager.Instance.SaveNextFrame(localOnly: true);
    }

    // The wait has no token: a restart may destroy the zone meanwhile, and its wallet must be emptied all the same.
    private async Task Empty(WalletId wallet, string worldName)
    {
        var (wallets, requirements) = (Wallets, GetReqLootData());
        await Wait.NextFrame();

        foreach (var requirement in requirements)
        {
            wallets.RemoveAll(requirement.lootType, new(Placement.core_game_data_reset, worldName), wallet: wallet);
            requirement.SetDelivered(0);
            requirement.currAmountForCheck = 0;
        }

        if (IsGone) return;

        isComplete = false;
        if (IsLoaded) UpdateLootVisual();
        if (activateAfterRestart) SetActive(true);
    }

    private void Listen()
    {
        StopListening();
        Wallets.OnLootValueChanged += OnLootValueChanged;

        // A zone of a closed room is loaded without ever waking, so no hook runs when it is destroyed.
        _listening = LifeToken.Register(StopListening);
    }

    private void StopListening()
    {
        _wallets?.OnLootValueChanged -= OnLootValueChanged;
        _listening.Unregister();
    }

    /// <summary>How much of one kind a zone asks for, and how far that has come.</summary>
    public sealed class ReqLootData
    {
        public LootType lootType;
        public int reqAmount;

        /// <summary>The largest piece that flies at once.</summary>
        public int preferDropAmount = 1;

        /// <summary>What has landed.</summary>
        public BigInteger currAmount;

        /// <summary>What has landed or is in the air.</summary>
        public BigInteger currAmountForCheck;

        public bool complete;

        public BigInteger ReqAmount { get => reqAmount; set => reqAmount = (int)value; }

        internal void SetDelivered(BigInteger amount) => (currAmount, complete) = (amount, amount >= reqAmount);
    }
}
