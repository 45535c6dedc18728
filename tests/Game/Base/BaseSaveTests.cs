/*
 * Exercises the saved state of a base: score, levels, placed objects and upgrade queues, and
 * besides them the revenge cache and the upgrade signals. The constructor loads a saved game on a
 * new stage before a test runs. The container in _base is separate from the one that DataManager
 * hands out, so tests of the bridge must read the latter. Tests of persistence compare an object
 * with the copy that Reread returns.
 */
using Gameplay.GridSystemAdapter.Save.Data.Base;
using Gameplay.GridSystemAdapter.Save.Data.Player;
using Newtonsoft.Json.Linq;

namespace Grimhold.Tests;

public sealed class BaseSaveTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly PlayerBaseDataContainer _base = new();

    /// <summary>
    /// The upgrade test resolves ITimeProvider from the project's container, so the provider has to
    /// be bound by its interfaces here, before any test body runs.
    /// </summary>
    public BaseSaveTests() => _stage.LoadSavedGame(container => container.Bind<DeviceTimeProvider>().AsInterfaces());

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_score_stops_at_both_ends()
    {
        // Plain uint arithmetic would wrap here: five below the maximum plus 10 gives 4, and 3
        // minus 5 gives 4294967294. Both must stop at the limit instead.
        _base.SetScore(uint.MaxValue - 5);
        _base.AddScore(10);
        Assert.Equal(uint.MaxValue, _base.Score);

        _base.SetScore(3);
        _base.RemoveScore(5);
        Assert.Equal(0u, _base.Score);
    }

    [Fact]
    public void What_the_grid_changes_is_in_the_saved_base()
    {
        var bridge = new PlayerBaseDataProvider(DataManager.Instance);
        bridge.SetRating(40);
        bridge.SetUpgradeLevel("Wall", 3);

        var saved = DataManager.Instance.Get<PlayerBaseDataContainer>();
        // Score and level go in through the bridge and are read from the container, while the rank
        // goes the other way. This shows that both work on the same data.
        saved.Rank = 7;
        Assert.Equal((40u, 3, 7), (saved.Score, saved.GetLevel("Wall"), bridge.Rank));
    }

    [Fact]
    public void Only_the_step_from_level_0_unlocks_and_every_0_locks()
    {
        var heard = new List<string>();
        _base.OnObjectLocked += id => heard.Add($"-{id}");
        _base.OnObjectUnlocked += id => heard.Add($"+{id}");

        // Level 0 locks even at the first call, when nothing was unlocked yet; 1 unlocks, 2 is
        // silent, and the return to 0 locks again.
        foreach (var level in new uint[] { 0, 1, 2, 0 }) _base.SetUpgradeLevel("X", level);

        Assert.Equal(["-X", "+X", "-X"], heard);
    }

    [Fact]
    public void A_base_comes_back_from_its_document_with_one_record_for_each_tile()
    {
        // The scale is zero, and the document then holds only the keys p and r for the pose.
        // Comparing the whole pose at the end proves that the missing scale is read back as zero.
        var pose = new TransformData(new Vector3(1, -2, 0), Quaternion.Euler(0, 90, 0), Vector3.Zero);
        Assert.True(_base.AddObject(new("Wall", "0_A", new(1, 2), pose)));
        // The tile is taken, so another object is refused and leaves no record, as Assert.Single
        // confirms after loading.
        Assert.False(_base.AddObject(new("Trap", "0_A", new(1, 2), default)));
        _base.SetUpgradeLevel("Wall", 3);
        _base.SetScore(40);
        _base.CurrentWeapon = WeaponType.Shotgun;
        // The name has a number that can't be known beforehand, so it is read before writing and
        // must come back unchanged.
        var name = _base.BaseName;

        var document = JObject.Parse(Json.Write(_base));
        var loaded = _base.Reread();

        // The weapon is stored as its number, so renumbering WeaponType would change what existing
        // saves mean.
        Assert.Equal((int)WeaponType.Shotgun, (int)document["current_weapon"]!);
        Assert.Equal(["p", "r"], ((JObject)document["objects"]![0]!["t_data"]!).Properties().Select(key => key.Name));
        Assert.Equal(2, (int)document["objects"]![0]!["coordinate"]!["y"]!);
        Assert.Matches(@"^(Base|Player)_\d{1,4}$", name);
        Assert.Equal((name, 40u, 3), (loaded.BaseName, loaded.Score, loaded.GetLevel("Wall")));
        var (id, _, tile, loadedPose) = Assert.Single(loaded.GridObjects);
        Assert.Equal(("Wall", new GridCoordinate(1, 2), pose), (id, tile, loadedPose));
    }

    /// <summary>
    /// European clocks change at 01:00 UTC on both days. The first two upgrades run across the
    /// change and the third starts just after it. In Central European Time the last two starts both
    /// read 02:30, so a saved local time alone could not tell them apart.
    /// </summary>
    [Theory]
    [InlineData("2025-03-30T00:30:00Z")]
    [InlineData("2025-10-26T00:30:00Z")]
    [InlineData("2025-10-26T01:30:00Z")]
    public void An_upgrade_takes_its_time_across_a_change_of_the_clocks_and_a_restart(string start)
    {
        (_stage.Clock.Zone, _stage.Clock.UtcNow) = (Zones.WithSummerTime, DateTimeOffset.Parse(start));
        var queue = _base.GetUpgradeQueue("q");
        (queue.UpgradeTargetId, queue.UpgradeDuration) = ("Wall", 7200);
        // The start is taken after the zone and the time have been set; taken earlier, it would
        // belong to another moment than the case describes.
        queue.UpgradeStartTime = Project.Container.Resolve<ITimeProvider>().Instant;

        var loaded = _base.Reread();
        queue = loaded.GetUpgradeQueue("q");
        // 7200 seconds less 7100 leaves 100. For an object that is not the target the method
        // returns false and gives -1, which differs from the 0 of a finished upgrade.
        _stage.Clock.Advance(TimeSpan.FromSeconds(7100));
        Assert.Equal((true, 100f), (queue.TryGetRemainingUpgradeDuration("Wall", out var left), left));
        Assert.Equal((false, -1f), (queue.TryGetRemainingUpgradeDuration("Trap", out left), left));
        Assert.Equal(["Wall"], new[] { "Wall", "Trap" }.Where(queue.IsObjectUnderUpgrade));

        // In total 7201 seconds have passed, one more than the upgrade takes. The remainder stops
        // at 0 rather than going negative, and the end date reads as default.
        _stage.Clock.Advance(TimeSpan.FromSeconds(101));
        Assert.Equal((false, 0f), (queue.TryGetRemainingUpgradeDuration("Wall", out left), left));
        Assert.Equal(default, queue.UpgradeEndDate);

        // Asking for the remaining time, even past its end, does not mark the container as
        // changed. Setting a member of the queue does, so the queue has to pass its changes on to
        // the container that owns it.
        Assert.False(loaded.IsLocalMarkedDirty);
        queue.UpgradeTargetId = "";
        Assert.True(loaded.IsLocalMarkedDirty);
    }

    [Fact]
    public void The_cache_keeps_an_attack_once_and_is_dirty_only_after_a_real_change()
    {
        var cache = new BaseAttackDefenceCacheData();
        var attack = new BaseDefenceData { Stolen = 7, LogInfo = new(1.5f, 2, 30, "Ada") };
        // These three calls find nothing to clear or remove in an empty cache, so they must not
        // cause a save.
        cache.ResetRevenge();
        cache.ClearRevengeSchedule();
        cache.RemoveRevenge(attack);
        Assert.False(cache.IsLocalMarkedDirty);

        cache.AddRevenge(attack);
        cache.AddRevenge(attack);

        var kept = Assert.Single(cache.Reread().UsersToRevenge);
        Assert.Equal((7, attack.LogInfo), (kept.Stolen, kept.LogInfo));
    }

    [Fact]
    public void A_listener_of_finished_upgrades_hears_every_kind_once()
    {
        // Signals are declared before the subscription. The listener subscribes to the interface
        // alone and still has to receive the concrete finished signals.
        BaseSignals.DeclareSignals(Project.Container);
        var bus = Project.Container.Resolve<SignalBus>();
        var heard = new List<string>();
        bus.Subscribe<BaseSignals.IBaseUpgradeFinishedSignal>(signal => heard.Add(signal.TargetId));

        // Fired without an instance, this signal names BaseStation as its target. The started
        // signal that follows must not reach the listener.
        bus.Fire<BaseSignals.BaseUpgradeFinishedSignal>();
        bus.Fire(new BaseSignals.UnitUpgradeStartedSignal("Trap"));
        bus.Fire(new BaseSignals.UnitUpgradeFinishedSignal("Wall"));
        bus.Fire(new BaseSignals.BaseWeaponUpgradeFinishedSignal(WeaponType.Gun));
        bus.Fire(new BaseSignals.BasePlayerUpgradeFinishedSignal(NewUpgradeEnum.Armor));

        Assert.Equal(["BaseStation", "Wall", "Gun", "Armor"], heard);
    }
}
