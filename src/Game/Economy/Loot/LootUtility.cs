namespace Gameplay.Loot.Save;

/// <summary>Chooses the wallet for an operation: by the kind of loot, a game mode, an id or a deposit zone.</summary>
public static class LootUtility
{
    public const string StoryModeDataID = "story_mode";
    public const string HardcoreModeDataID = "hardcore_mode";

    public static readonly IReadOnlyList<LootType> LootTypes = Enum.GetValues<LootType>();

    /// <summary>These kinds are kept in the story wallet whatever mode is played.</summary>
    public static readonly IReadOnlySet<LootType> UniqueTypes = new HashSet<LootType>
    {
        LootType.Gem_1, LootType.Coin_1, LootType.HelperMedal_1, LootType.GearGoldKey, LootType.GearSilverKey,
        LootType.BaseComponent1, LootType.BaseComponent2, LootType.BaseComponent3, LootType.BrainOrb,
    };

    private static readonly HashSet<LootType> TrackingEnabledLoots =
        [LootType.Gem_1, LootType.BaseComponent1, LootType.BrainOrb];

    /// <summary>
    /// What takes a kind out of the wallet, besides prices. A death takes it to the grave, where there are any. Key items
    /// outlast that, and stay behind in a finished world.
    /// </summary>
    public static SaveLoss LossesOf(LootType type) => type switch
    {
        // Only the end of the boss's season takes its tokens.
        LootType.Gem_1 or LootType.BossAttackToken => SaveLoss.Account,
        LootType.Coin_1 or LootType.BaseComponent1 or LootType.BrainOrb => SaveLoss.Round,

        // The question before a restart names these.
        LootType.GearSilverKey or LootType.GearGoldKey => SaveLoss.Account | SaveLoss.Restart,
        LootType.HelperMedal_1 or LootType.BaseComponent2 or LootType.BaseComponent3 =>
            SaveLoss.Round | SaveLoss.Restart,
        _ => SaveLoss.Round | SaveLoss.Restart | SaveLoss.Death,
    };

    public static GameMode CurrentMode => GameModeController.currentGameMode;

    public static bool ShouldTrack(LootType type) => TrackingEnabledLoots.Contains(type);

    public static GameMode GetGameModeForType(LootType type) =>
        UniqueTypes.Contains(type) ? GameMode.Story : CurrentMode;

    public static string GetSaveDataIDForGameMode(GameMode mode) =>
        mode == GameMode.Hardcore ? HardcoreModeDataID : StoryModeDataID;

    public static string GetSaveDataIDForActiveGameMode() => GetSaveDataIDForGameMode(CurrentMode);

    public static string GetCurrentModeSaveId(LootType type) => GetSaveDataIDForGameMode(GetGameModeForType(type));

    public static string GetSaveDataIDForDropArea(LootDropArea area) => $"{area.key}_{CurrentWorldName}";

    public static LootSpendRequest GetSpendRequest(
        LootType type, BigInteger amount, AnalyticsPlacement placement, EventContext? context = null,
        bool useResupply = true) => new(GetCurrentModeSaveId(type), type, amount, useResupply, placement, context);

    internal static string CurrentWorldName => WorldsController.instance?.currentWorld?.worldName
        ?? throw new InvalidOperationException("Loot that belongs to a world was asked for while none is loaded.");

    /// <summary>Without a wallet named, these use the one that holds the kind in the current mode.</summary>
    extension(LootDataContainer container)
    {
        public BigInteger GetLoot(LootType type, WalletId? wallet = null) =>
            container.GetLootFrom(Choose(wallet, type), type);

        public void AddLoot(
            LootType type, BigInteger amount, AnalyticsPlacement placement, EventContext? context = null,
            WalletId? wallet = null) => container.AddLootTo(Choose(wallet, type), type, amount, placement, context);

        public void RemoveLoot(
            LootType type, BigInteger amount, AnalyticsPlacement placement, EventContext? context = null,
            WalletId? wallet = null) =>
            container.RemoveLootFrom(Choose(wallet, type), type, amount, placement, context);

        /// <summary>Unlike the others it keeps to the current mode: a reset in hardcore spares the gems.</summary>
        public void RemoveAll(
            LootType type, AnalyticsPlacement placement, EventContext? context = null, WalletId? wallet = null) =>
            container.RemoveAllFrom(wallet?.Text ?? GetSaveDataIDForActiveGameMode(), type, placement, context);

        public void ReserveLoot(LootType type, BigInteger amount, WalletId? wallet = null) =>
            container.ReserveLoot(Choose(wallet, type), type, amount);

        public void ReleaseReservedLoot(LootType type, BigInteger amount, WalletId? wallet = null) =>
            container.ReleaseReservedLoot(Choose(wallet, type), type, amount);

        public BigInteger GetReservedAmount(LootType type, WalletId? wallet = null) =>
            container.GetReservedAmount(Choose(wallet, type), type);
    }

    private static string Choose(WalletId? wallet, LootType type) => wallet?.Text ?? GetCurrentModeSaveId(type);
}

/// <summary>Names a wallet. An id, a game mode and a deposit zone can each stand for one.</summary>
public readonly record struct WalletId(string Text)
{
    public static implicit operator WalletId(string id) => new(id);

    public static implicit operator WalletId(GameMode mode) => new(LootUtility.GetSaveDataIDForGameMode(mode));

    public static implicit operator WalletId(LootDropArea area) => new(LootUtility.GetSaveDataIDForDropArea(area));
}
