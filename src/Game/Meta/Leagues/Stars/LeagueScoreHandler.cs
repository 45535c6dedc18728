/*
 * Listens to events of play, such as kills, upgrades, bosses, invasions and the piggy race, works
 * out how many stars each is worth, mostly from LeagueConfiguration, and hands them to
 * LeagueStateHandler through AddScore. OnInitFinishedFor attaches the handlers and Dispose
 * detaches the same ones, so a new source needs a line in both. Kills and the race finish pass
 * through LeagueStateDataContainer first, which counts the kills and remembers the race last paid.
 */
using Gameplay.GridSystemAdapter.Save.Data.Player;
using Meta.Leagues.Configuration;
using Meta.Leagues.Data;
using Meta.PiggyRace;
using R3;

namespace Grimhold.Meta;

/// <summary>Turns what happens in play into stars.</summary>
public sealed class LeagueScoreHandler(LeagueStateHandler stateHandler, SignalBus signalBus, DataManager dataManager)
    : IInitializableAfterData, IDisposable
{
    /// <summary>Null while it is not subscribed.</summary>
    private IDisposable? _signals;

    private static LeagueConfiguration Config => ConfigManager.Instance.Get<LeagueConfiguration>();

    private static int WorldNumber => LevelController.instance.worldNum;

    private LeagueStateDataContainer State => dataManager.Get<LeagueStateDataContainer>();

    public void OnInitFinishedFor(DataManager source)
    {
        if (!Config.IsEnabled) return;

        GameEventController.instance.Register(GameEvent.EnemyKill, OnEnemyKilled);
        // Kills take two steps: OnEnemyKilled only raises the stored count, and this event pays
        // once the count reaches KillCount and has gone back to 0. With a KillCount of 50, the
        // 50th kill pays and the 51st counts as 1.
        State.OnKillEnemyCountComplete += OnKillCountComplete;
        LevelController.OnLevelComplete += OnLevelComplete;
        HelperUpgrade.OnHelperUpgrade += OnHelperUpgrade;
        HatsController.OnHatBuy += OnHatBuy;
        Upgrade.OnUpgrade += OnWeaponUpgrade;
        Enemie.OnBossDied += OnBossDied;
        BaseAttackController.OnFinishInvasion += OnFinishInvasion;
        PiggyRaceRaceScreen.OnPiggyFinished += OnPiggyFinished;
        _signals = Disposable.Combine(
            signalBus.Subscribe<BaseSignals.BaseFinishUpgradeSignal>(OnBaseUpgrade),
            signalBus.Subscribe<PiggyRaceSignals.PiggyRaceScoreAddedSignal>(OnPiggyScoreAdded));
    }

    public void Dispose()
    {
        // This is assigned last in OnInitFinishedFor, so null means that leagues were disabled or
        // the start-up never got there, and there is nothing to detach.
        if (_signals is null) return;

        GameEventController.instance.Unregister(GameEvent.EnemyKill, OnEnemyKilled);
        State.OnKillEnemyCountComplete -= OnKillCountComplete;
        LevelController.OnLevelComplete -= OnLevelComplete;
        HelperUpgrade.OnHelperUpgrade -= OnHelperUpgrade;
        HatsController.OnHatBuy -= OnHatBuy;
        Upgrade.OnUpgrade -= OnWeaponUpgrade;
        Enemie.OnBossDied -= OnBossDied;
        BaseAttackController.OnFinishInvasion -= OnFinishInvasion;
        PiggyRaceRaceScreen.OnPiggyFinished -= OnPiggyFinished;
        _signals.Dispose();
    }

    public void AddScore(int amount, StarUpgradeType type, bool isOverUi = false) =>
        stateHandler.AddScore(amount, type, isOverUi);

    private void OnEnemyKilled(GameEvent gameEvent, float value) => State.KillEnemy();

    private void OnKillCountComplete() => AddScore(Config.KillEnemyRankIncrease, StarUpgradeType.KillMob);

    // The level numbers still name the world that has just been finished.
    private void OnLevelComplete()
    {
        // Completing a level while totalLvl is 1 or less earns nothing.
        if (LevelController.instance.totalLvl > 1)
            AddScore(Config.GetLevelUpgrade(WorldNumber - 1), StarUpgradeType.Level);
    }

    private void OnHelperUpgrade(int level) => AddScore(Config.GetHelperDurationStars(level), StarUpgradeType.Helpers);

    private void OnHatBuy(int hatId) => AddScore(Config.GetHatStar(hatId), StarUpgradeType.Hat);

    private void OnWeaponUpgrade(WeaponType weapon, int level) =>
        AddScore(Config.GetWeaponUpgrade((int)weapon, level), StarUpgradeType.Upgrade);

    private void OnBossDied() => AddScore(Config.GetBossDefeatStars(WorldNumber), StarUpgradeType.Boss);

    /// <summary>
    /// The rating is itself the number of stars; no table is consulted.
    /// </summary>
    private void OnFinishInvasion(int rating) => AddScore(rating, StarUpgradeType.BaseInvasion);

    private void OnBaseUpgrade(BaseSignals.BaseFinishUpgradeSignal signal)
    {
        if (GetBaseUpgradeStars(signal.TargetId) is > 0 and var stars)
            AddScore(stars, StarUpgradeType.BaseUpgrade, isOverUi: true);
    }

    /// <summary>
    /// Tests the id from the most specific kind to the most general and takes the first match: the
    /// station, a base unit, then a name in NewUpgradeEnum or WeaponType. Enum.IsDefined compares
    /// names with case, so an id must be spelled like the enum member. An id of no known kind gives
    /// 0, for which OnBaseUpgrade adds no score.
    /// </summary>
    private int GetBaseUpgradeStars(string targetId)
    {
        var tables = ConfigManager.Instance.Get<BaseDefenceConfig>().GetDeserialized();
        var level = dataManager.Get<PlayerBaseDataContainer>().GetLevel(targetId);
        var rarity = tables.GetRarityForShard(targetId);

        return targetId == BaseDefence.BaseStation ? Config.GetBaseLevelStars(level)
            : tables.IsBaseUnit(targetId) ? Config.GetBaseUnitUpgrade(rarity, level)
            : Enum.IsDefined(typeof(NewUpgradeEnum), targetId) ? Config.GetBasePlayerUpgradeStar(level)
            : Enum.IsDefined(typeof(WeaponType), targetId) ? Config.GetBaseWeaponUpgrade(rarity, level)
            : 0;
    }

    /// <summary>
    /// Pays for each tier that this gain has crossed, taking PlayerScore to include the gain
    /// already. PromotionValue is the step from the tier before, so the steps are summed. With
    /// steps of 10, 20 and 30, a gain of 30 that brings the score to 35 started at 5: it crosses 10
    /// and 30 and pays tiers 0 and 1, then stops at 60.
    /// </summary>
    private void OnPiggyScoreAdded(PiggyRaceSignals.PiggyRaceScoreAddedSignal signal)
    {
        long score = dataManager.Get<PiggyRaceDataContainer>().PlayerScore;
        var threshold = 0L;
        foreach (var (index, tier) in ConfigManager.Instance.Get<PiggyRaceConfig>().GetDeserialized().Tiers.Index())
        {
            threshold += tier.PromotionValue;
            if (threshold > score) return;

            if (score - signal.Value < threshold) AddScore(Config.GetPiggyTierUpdate(index), StarUpgradeType.Piggy);
        }
    }

    // The race screen reports the finish each time that it is opened.
    private void OnPiggyFinished(int position)
    {
        // IsActive must be tested first, because TryRewardRace records the race as paid; the other
        // way round, a finish seen while leagues are inactive would use up its reward.
        if (Config.IsActive && State.TryRewardRace(dataManager.Get<PiggyRaceDataContainer>().JoinedStartTime))
            AddScore(Config.GetPiggyFinishUpdate(position), StarUpgradeType.Piggy, isOverUi: true);
    }
}
