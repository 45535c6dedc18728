namespace Grimhold.Gameplay;

/// <summary>Draws the pickups around the player to him, and puts them into the wallet when they arrive.</summary>
public sealed class PlayerLootCollector : SceneService<PlayerLootCollector>
{
    private const float CheckInterval = 0.25f;
    private const float Everywhere = 1000;

    /// <summary>Metres within which pickups are looked for. Each also has a reach of its own.</summary>
    [Authored] public float collectRadius;

    [Authored] public float collectRadiusOnProtectorMission;

    /// <summary>The point on the player to which they fly.</summary>
    [Authored] public Transform collectTransform = null!;

    [Authored] public LootContainer lootContainer = null!;

    private readonly LootTicks _ticks = new();
    private float _sinceCheck;

    public event Action? onAfterCheck;

    private float Reach => LootRange.DrinkFactor * (GameModeController.isInMissionProtector
        ? collectRadiusOnProtectorMission
        : collectRadius * LootRange.PerkFactor);

    public void LootCheck()
    {
        if (PlayerHealth.instance.isDead) return;

        var place = Transform.Position;
        LootRegistry.GetLootsInRadius(place, Reach, out var loots);
        foreach (var loot in loots)
        {
            var settings = loot.lootSettings;
            var reach = settings.isQuestLoot ? settings.collectMinRadius : settings.CollectMinRadius;
            if (Vector3.DistanceSquared(loot.Transform.Position, place) <= reach * reach) Collect(loot);
        }

        onAfterCheck?.Invoke();
    }

    /// <summary>Sends one pickup flying to the player, from any distance.</summary>
    public void Collect(LootView loot) => loot.PlayerCollect(collectTransform, (_, _) => OnFinishCollect(loot));

    /// <summary>Collects all that lies anywhere, without its experience.</summary>
    public void CollectAll()
    {
        LootRegistry.GetLootsInRadius(Transform.Position, Everywhere, out var loots);
        foreach (var loot in loots) loot.PlayerCollect(collectTransform, (_, _) => Pocket(loot));
        onAfterCheck?.Invoke();
    }

    /// <summary>Lets all loot arrive that is on its way to the hero.</summary>
    public void ReceiveAll()
    {
        foreach (var flight in Scenes.FindAll<LootFlight>()) flight.Arrive();
        lootContainer.ReceiveAll();
    }

    public void RemoveAllQuestLoot()
    {
        foreach (var type in LootUtility.LootTypes)
        {
            if (lootContainer.EnoughtLoot(type, 1) && LootController.instance.IsQuestLoot(type))
                lootContainer.RemoveLoot(type);
        }
    }

    protected override void OnUpdate()
    {
        _sinceCheck += Time.Delta;
        if (_sinceCheck < CheckInterval) return;

        _sinceCheck -= CheckInterval;
        LootCheck();
    }

    private void OnFinishCollect(LootView loot)
    {
        Pocket(loot);
        if (HeroStats.Run is not null)
            DataManager.Instance.Get<RogueliteData>().GainExp(loot.lootExp);
        if (loot.lootType == LootType.Gem_1 && !GameModeController.isInMissionDM)
            Log.Info("Missing item_transaction for Gem_1 collected from loots");
    }

    private void Pocket(LootView loot)
    {
        // The timed survival counts its gems, and pays them at its end.
        var isCountedOnly = loot.lootType == LootType.Gem_1 && GameModeController.isInMissionDM;

        // The last world's coins would buy all that the next round's first worlds sell.
        var isLate = LevelController.instance.IsRoundOver
            && LootUtility.LossesOf(loot.lootType).HasFlag(SaveLoss.Prestige);
        if (loot.delivery is null && !isCountedOnly && !isLate)
            lootContainer.AddLoot(loot.lootType, loot.amount, loot.transactionSource);

        _ticks.Play(loot.lootType is LootType.Coin_1 or LootType.Gem_1 ? SoundKeys.Coin : SoundKeys.Pickup);
        SharedEffects.Play(EffectKeys.PickupSparkle, collectTransform.Position);
    }
}
