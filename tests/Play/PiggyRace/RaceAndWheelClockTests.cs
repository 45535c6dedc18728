/*
 * Checks that the waits of the wheel and the race end at the right local time and cannot be
 * cheated by setting the clock back. Begin stores the zone and the way of moving time, then boots
 * the game. MoveClock either shifts the clock of the running stage or closes the game and boots it
 * again at the new time. Both ways must give the same results, since saves in the shared folder
 * carry the state across a restart.
 */
using Meta.LuckyWheel;
using static Grimhold.Meta.LuckyWheelSignals;
using static Grimhold.Meta.PiggyRaceState;
using static Grimhold.Tests.CasualPlay;

namespace Grimhold.Tests;

/// <summary>
/// The waits of race and wheel run over New Year or a leap day here, in zones far from UTC;
/// the clock is moved under the running game, or while it is closed.
/// </summary>
public sealed class RaceAndWheelClockTests : IDisposable
{
    /// <summary>
    /// Outlives each single stage, so a game booted later finds the saves of the earlier one. It is
    /// deleted after the last stage has been disposed.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    private Stage _stage = null!;
    private TimeSpan _zone;
    private bool _closesMeanwhile;

    /// <summary>The zone in hours, two days in a row, and whether the game is closed in between.</summary>
    public static TheoryData<int, string, string, bool> Nights => new()
    {
        { 13, "2026-12-31", "2027-01-01", false },
        { -11, "2026-12-31", "2027-01-01", true },
        { -11, "2028-02-28", "2028-02-29", false },
        { 13, "2028-02-29", "2028-03-01", true },
    };

    private static LuckyWheelManager Wheel => Service<LuckyWheelManager>();

    /// <summary>The local time of the only reminder, to the minute.</summary>
    private string Reminder => $"{Assert.Single(Notices.Planned).Due.ToOffset(_zone):yyyy-MM-dd HH:mm}";

    public void Dispose()
    {
        _stage.Dispose();
        _folder.Delete(recursive: true);
    }

    [Theory]
    [MemberData(nameof(Nights))]
    public void The_free_spin_returns_after_its_hours_and_not_for_a_clock_that_is_set_back(
        int zone, string day, string nextDay, bool closesMeanwhile)
    {
        // The spin is used at 10:00 and Boot sets 20 hours to restore it, so it is due at 06:00
        // the next day.
        Begin(zone, $"{day} 10:00", closesMeanwhile);
        Service<SignalBus>().Fire(new LuckyWheelStartFlowSignal(LuckyWheelSpinType.Free));
        Service<SignalBus>().Fire(new LuckyWheelSpinPurchasedSignal(LuckyWheelSpinType.Free, 1));
        _stage.RunUntilOpen<RewardCardsView>().UI_Close();
        _stage.Run(1);
        WheelSave.AddPremiumSpinUsed();

        // First five days back, then one minute before the spin is due. In both cases the spin
        // stays away, the premium count stays 1 and the reminder does not move.
        foreach (var time in (string[])[$"{DateTime.Parse(day).AddDays(-5):yyyy-MM-dd} 12:00", $"{nextDay} 05:59"])
        {
            MoveClock(time);
            Assert.Equal((false, 1), (Wheel.IsFreeSpinAvailable, WheelSave.PremiumSpinsCount));
            Assert.Equal($"{nextDay} 06:00", Reminder);
        }

        MoveClock($"{nextDay} 06:01");
        // The free spin's return also clears the premium count. The 7 gems are the prize of one
        // spin, so no clock change paid it out again.
        Assert.Equal((true, 0, 7), (Wheel.IsFreeSpinAvailable, WheelSave.PremiumSpinsCount, Owned(LootType.Gem_1)));
        Assert.True(Scenes.Find<LuckyWheelWidget>()!.badge.IsActive);
    }

    [Theory]
    [MemberData(nameof(Nights))]
    public void A_race_ends_after_its_hours_and_stays_over_when_the_clock_is_set_back(
        int zone, string day, string nextDay, bool closesMeanwhile)
    {
        // A start at 16:00 plus the 10 hours of RaceField puts the end at 02:00 the next day.
        Begin(zone, $"{day} 16:00", closesMeanwhile);
        Race.ResetAndJoin();
        RaceSave.PlayerScore = 60;

        MoveClock($"{nextDay} 01:59");
        Assert.Equal((Joined, $"{nextDay} 02:00"), (Race.GetState(), Reminder));

        MoveClock($"{nextDay} 02:01");
        _stage.RunUntil(() => Scenes.Find<PiggyRaceRaceScreen>() is { claimRewardButton.Object.IsActive: true });
        Assert.Contains(
            Notices.Shown, notice => notice.Title == LocaHelper.GetText("piggy_race_notification_ended_title"));
        Scenes.Find<PiggyRaceRaceScreen>()!.claimRewardButton.OnClick.Invoke();
        _stage.RunUntilOpen<RewardCardsView>().UI_Close();
        _stage.Run(1);
        Assert.True(Owned(LootType.Gem_1) > 0);

        // Before the race, into it, and just before the next.
        foreach (var time in (string[])[$"{day} 09:00", $"{day} 20:00", $"{nextDay} 21:59"])
        {
            MoveClock(time);
            // The next race starts 20 hours after the end at 02:00, so at 22:00. It is counted
            // from the planned end, not from 02:01, when the game noticed it, and an earlier clock
            // may not reopen the finished race.
            Assert.Equal((Anticipation, $"{nextDay} 22:00"), (Race.GetState(), Reminder));
        }

        MoveClock($"{nextDay} 22:01");
        _stage.RunUntilOpen<PiggyRaceIntroScreen>();
    }

    private void Begin(int zone, string localTime, bool closesMeanwhile)
    {
        (_zone, _closesMeanwhile) = (TimeSpan.FromHours(zone), closesMeanwhile);
        // The zone must be stored before this call, because Boot uses it for both the clock and
        // the conversion to UTC.
        Boot(localTime);
    }

    private void MoveClock(string localTime)
    {
        if (!_closesMeanwhile)
        {
            // The difference is negative when the clock is set back. The steps after it let the
            // game react before the test looks.
            _stage.SkipHours((InUtc(localTime) - _stage.Clock.UtcNow).TotalHours);
            _stage.Step(5);
            return;
        }

        // The window is closed before the stage is disposed, so the game goes through its normal
        // exit, and the new one starts from the same folder.
        _stage.CloseWindow();
        _stage.Dispose();
        Boot(localTime);
    }

    private void Boot(string localTime)
    {
        // Clock and settings are put in place by the arrange callback and not after the game was
        // entered. They are written anew for each boot, as a restart in MoveClock comes through
        // here too.
        _stage = RaceField.EnterRace(folder: _folder.FullName, arrange: stage =>
        {
            stage.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Far", _zone, null, null);
            stage.Clock.UtcNow = InUtc(localTime);
            var wheel = Setting<LuckyWheelConfig>();
            (wheel.IsEnabled, wheel.UnlockLevel, wheel.ForceIntroLevel, wheel.FreeRestoreHours) = (true, 1, 2, 20);
            // A single segment makes the result of the spin certain, so the test can expect
            // exactly 7 gems.
            wheel.GetDeserialized().Segments = [new() { RewardId = "gems", Weight = 1 }];
            wheel.GetDeserialized().Rewards = [new() { Id = "gems", Reward = new LootReward(LootType.Gem_1, 7) }];
        });
        _stage.Step(2);
    }

    /// <summary>
    /// Parse gives a time of unspecified kind, which lets the constructor accept any offset; a
    /// local kind would throw when the offsets differ. For example, 10:00 on 31 December in zone
    /// +13 becomes 21:00 on 30 December in UTC.
    /// </summary>
    private DateTimeOffset InUtc(string localTime) =>
        new DateTimeOffset(DateTime.Parse(localTime), _zone).ToUniversalTime();
}
