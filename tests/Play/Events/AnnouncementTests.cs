using Meta.InfiniteOffer.Data;
using Meta.LuckyWheel;

namespace Grimhold.Tests;

public sealed class AnnouncementTests
{
    private static Level11AnnouncementPopup? Popup => Scenes.Find<Level11AnnouncementPopup>();

    [Fact]
    public void The_last_world_is_announced_once_after_the_first_and_gives_nothing()
    {
        using var stage = Enter(_ => Setting<Level11AnnouncementConfig>().IsEnabled = true);
        stage.Run(0.5);
        Assert.Null(Popup);

        stage.GoToWorld(2);
        stage.Run(0.8);
        Assert.Equal((true, true), (Time.IsPaused, Level11AnnouncementPopupState.HasBeenSeen));
        stage.Press(Popup!.closeButton);
        stage.Run(0.5);
        Assert.Equal((2, false, 0), (Levels.worldNum, Time.IsPaused, HatsController.instance.skinDatas.Count(IsOwned)));

        stage.RestartWorld();
        stage.Run(0.5);
        Assert.Null(Popup);
    }

    [Fact]
    public void A_player_of_a_later_round_is_equipped_and_taken_there()
    {
        using var stage = Enter(
            _ => Setting<Level11AnnouncementConfig>().IsEnabled = true, level: 13,
            save: _ => Level11AnnouncementPopupState.Reset());
        stage.Run(0.8);
        stage.Press(Popup!.closeButton);
        stage.RunIntoNextWorld();

        Assert.Equal((11, 22), (Levels.worldNum, Levels.totalLvl));
        Assert.Equal(2, WeaponsController.instance.GetWeaponDataByType(WeaponType.CommandoBazooka)!.weaponLevel);
        Assert.Equal(
            Enumerable.Range(0, 10), HatsController.instance.skinDatas.Where(IsOwned).Select(hat => hat.skinID));
    }

    [Fact]
    public void It_comes_before_the_other_introductions_which_follow_one_at_a_time()
    {
        using var stage = Enter(level: 4, arrange: booting =>
        {
            booting.Clock.UtcNow = new(2026, 11, 1, 12, 0, 0, TimeSpan.Zero);
            (Setting<LuckyWheelConfig>().IsEnabled, Setting<LuckyWheelConfig>().ForceIntroLevel) = (true, 5);
        });
        PlayerReviveController.instance.Shelter(true, this);
        stage.Step(5);

        // All in one frame, the least urgent first.
        Setting<InfiniteOfferConfiguration>().IsEnabled = true;
        Service<InfiniteOfferEventScheduler>().RefreshEventActivationStates(isInit: false);
        Service<SignalBus>().Fire(new LuckyWheelSignals.LuckyWheelUnlockLevelUpdatedSignal(5));
        Level11AnnouncementPopupState.Reset();
        Service<Level11AnnouncementHandler>().ShowPopup();

        Type[] expected =
        [
            typeof(Level11AnnouncementPopup), Service<UIManager>().GetConcreteType<ILuckyWheelIntroScreen>()!,
            typeof(HalloweenInfiniteOfferIntroScreen), typeof(HalloweenInfiniteOfferScreen),
        ];
        foreach (var type in expected)
        {
            stage.RunUntil(() => Shown().Count > 0);
            stage.Run(2);
            var screen = Assert.Single(Shown());
            Assert.IsType(type, screen);
            screen.UI_Close();
        }

        List<UIScreenBase> Shown()
        {
            Service<UIManager>().TryClose<ILuckWheelTutorialWidgetScreen>();
            return Scenes.FindAll<UIScreenBase>()
                .FindAll(screen => screen.IsStaying && expected.Contains(screen.GetType()));
        }
    }

    private static bool IsOwned(SkinData hat) => hat.isOpen;
}
