namespace Grimhold.Gameplay;

/// <summary>
/// Pays the zone that the player stands in. A piece is only reserved while it flies and changes wallets when it lands,
/// so that nothing is lost if the game ends in between.
/// </summary>
public sealed class PlayerLootDropperToDropArea : SceneService<PlayerLootDropperToDropArea>, IWorldProgress
{
    /// <summary>The key of all its series of pieces.</summary>
    [Authored] public string droperKey = "Player";

    [Authored] public LootContainer lootContainer = null!;
    [Authored] public Transform dropStartTransform = null!;

    /// <summary>The payments that have pieces in the air.</summary>
    private readonly List<DropData> dropDatas = [];

    private readonly LootTicks _ticks = new();

    public LootDropArea? currentLootDropArea { get; private set; }

    public bool isEntered => currentLootDropArea is not null;

    public void OnZoneEnter(LootDropArea lootDropArea)
    {
        OnZoneExit();
        currentLootDropArea = lootDropArea;
        CheckForRegisterDrop();
        lootDropArea.OnEnter();
    }

    public void OnZoneExit()
    {
        if (currentLootDropArea is not { } zone) return;

        currentLootDropArea = null;
        UnregisterDrop();
        zone.IfAlive()?.OnExit();
    }

    /// <summary>Begins a series for each requirement that neither landed nor flying pieces will meet.</summary>
    public void CheckForRegisterDrop()
    {
        if (currentLootDropArea is not { } zone) return;

        UnregisterDrop();
        foreach (var requirement in zone.GetReqLootData())
        {
            var need = requirement.ReqAmount - requirement.currAmountForCheck;
            if (!requirement.complete && need > 0) Register(new DropData(zone, requirement), need);
        }
    }

    public void UnregisterDrop() => LootDropController.instance.DeleteByKey(droperKey);

    /// <summary>What is in the air goes back to the wallet, which a level reset empties next.</summary>
    public void ResetData()
    {
        foreach (var drop in dropDatas)
        {
            lootContainer.ReleaseReservedLoot(drop.lootType, drop.reserved, drop.mode);
            drop.reserved = 0;
        }

        dropDatas.Clear();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (ZoneOf(other) is { } zone && !PlayerHealth.instance.isDead) OnZoneEnter(zone);
    }

    // The hero may have revived in a zone, or one of two that overlap was left or has vanished under him.
    protected override void OnTriggerStay(Collider other)
    {
        if (currentLootDropArea is not { Object.IsActive: true }) OnTriggerEnter(other);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (ZoneOf(other) == currentLootDropArea) OnZoneExit();
    }

    protected override void OnGone()
    {
        ResetData();
        base.OnGone();
    }

    private static LootDropArea? ZoneOf(Collider collider) =>
        collider.Object.Tag == Tags.LootDropArea ? collider.FindAbove<LootDropArea>() : null;

    private void Register(DropData drop, BigInteger need) => LootDropController.instance.RegisterNewDrop(new()
    {
        lootContainerData = lootContainer.GetContainerLootData(drop.lootType),
        currNeededAmount = need,
        preferDropAmount = drop.reqLootData.preferDropAmount,
        spawnTransform = dropStartTransform,
        destTransform = drop.lootDropArea.dropEndTransform,
        key = droperKey,
        onDropStart = piece => OnDropStart(drop, piece),
        onDropEnd = piece => OnDropEnd(drop, piece),
    });

    private void OnDropStart(DropData drop, BigInteger piece)
    {
        if (drop.reserved.IsZero) dropDatas.Add(drop);
        drop.reserved += piece;
        drop.reqLootData.currAmountForCheck += piece;
        lootContainer.ReserveLoot(drop.lootType, piece, drop.mode);
        drop.lootDropArea.PlayPulseAnim();
    }

    private void OnDropEnd(DropData drop, BigInteger piece)
    {
        // A level reset has taken it back meanwhile.
        if (drop.reserved.IsZero) return;

        drop.reserved -= piece;
        if (drop.reserved.IsZero) dropDatas.Remove(drop);
        lootContainer.ReleaseReservedLoot(drop.lootType, piece, drop.mode);
        if (drop.lootDropArea.IsGone) return;

        lootContainer.WithdrawLoot(drop.lootType, piece, new(Placement.world, "drop_area"), modeOverride: drop.mode);
        drop.lootDropArea.AddLoot(drop.lootType, piece);
        _ticks.Play(SoundKeys.DepositTick);
        SharedEffects.Play(EffectKeys.DepositPuff, drop.lootDropArea.dropEndTransform.Position);
    }

    /// <summary>The payment of one requirement.</summary>
    private sealed class DropData(LootDropArea zone, LootDropArea.ReqLootData requirement)
    {
        public readonly LootDropArea lootDropArea = zone;
        public readonly LootDropArea.ReqLootData reqLootData = requirement;

        /// <summary>The wallet that pays. The mode of the game may change while a piece is in the air.</summary>
        public readonly GameMode mode = LootUtility.GetGameModeForType(requirement.lootType);

        public BigInteger reserved;

        public LootType lootType => reqLootData.lootType;
    }
}
