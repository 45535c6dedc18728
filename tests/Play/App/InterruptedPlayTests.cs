/*
 * Interrupts a running game, either by a restart, which builds the world again and keeps the
 * services, or by a reload, which replaces the services too. The tests compare progress before and
 * after, check that the hero obeys again, and use weak references to find out whether anything
 * still holds on to the old game. Screens are opened and watched objects collected in separate
 * methods, so that no local variable of the test keeps them alive.
 */
using System.Runtime.CompilerServices;
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>A restart and a reload in the middle of real play, with enemies about and screens open.</summary>
public sealed class InterruptedPlayTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Play_goes_on_with_what_was_saved_and_nothing_keeps_the_old_game_alive(bool reloads)
    {
        using var play = new PlayThrough(seed: 3, Temperament.Newcomer);
        var stage = play.Stage;
        play.Play(minutes: 1);
        OpenScreensAndSave(stage);
        var (before, old) = (Earned(), WatchOldGame(withServices: reloads));

        Interrupt(stage, reloads);

        Assert.Equal(before, Earned());

        // The message outlives a restart, and the new scene waits until it has been read.
        Assert.Equal(reloads ? 1 : 0, Time.ScaleInForce);
        // Closes the message a restart left open; after a reload there is none, hence TryClose.
        TestGame.Service<UIManager>().TryClose<IOneButtonPopup>();
        stage.Run(0.5);
        Assert.Equal(1, Time.ScaleInForce);
        // The total so far is taken as the baseline, so that only kills made after the
        // interruption count.
        var kills = play.Legs.Sum(leg => leg.Kills);
        play.Play(minutes: 1.5);
        Assert.True(play.Legs.Sum(leg => leg.Kills) > kills);

        GC.Collect();
        // Collecting the type names of the survivors, each once, makes a failure say what is being
        // kept alive.
        Assert.Empty(old.Select(watch => watch.Target?.GetType().Name).OfType<string>().Distinct());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hero_can_be_steered_again_whether_he_was_dead_watching_a_room_open_or_leaving(bool reloads)
    {
        using var stage = Enter(_ => SwitchObjectivesOff());
        // A fatal blow, a room being opened and a reached exit each take control away from the
        // hero. The 0.3 seconds that follow leave the interruption in the middle of it.
        Action[] moments = [() => Strike(1_000_000), () => AllRooms[1].OpenRoom(), () => stage.ReachExit()];
        foreach (var bringAbout in moments)
        {
            bringAbout();
            stage.Run(0.3);

            Interrupt(stage, reloads);
            stage.Run(1);
            var place = Hero.Position;
            // Drags 100 to the right, so the hero's X must grow if the input reaches him.
            stage.Drag(new Vector2(270, 300), new Vector2(370, 300));

            Assert.False(PlayerHealth.instance.isDead);
            Assert.True(Hero.Position.X > place.X);
        }
    }

    private static void Interrupt(Stage stage, bool reloads)
    {
        // A reload is a task that must be awaited, whereas a restart is only set off. Both then
        // need frames until the world is playable.
        if (reloads) stage.Await(ApplicationState.ReloadGameAsync());
        else GameController.instance.Restart();
        stage.RunUntilPlayable();
    }

    private static (int OpenRooms, int Coins) Earned() =>
        (AllRooms.Count(room => room.IsOpen), Owned(LootType.Coin_1));

    // Apart from the test, so that its stack holds on to nothing of the old game.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void OpenScreensAndSave(Stage stage)
    {
        Scenes.Find<UpgradeUIInstance>()!.SetActiveUI(true);
        CanvasLanguageSelection.Instance.Open();
        TestGame.Service<UIManager>().Open<IOneButtonPopup>(new OneButtonPopupProperties("Title", "Message"));
        stage.Run(0.1);
        stage.Await(DataManager.Instance.SaveNextFrameAsync());
    }

    /// <summary>
    /// Inlined into the test, the list of strong references could stay on its stack and every
    /// object would seem to leak.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static List<WeakReference> WatchOldGame(bool withServices)
    {
        List<object> old = [.. Scenes.Active.FindAll<SceneComponent>(includeInactive: true)];
        // Services are watched only for a reload, as they rightly live on through a restart.
        if (withServices) old.AddRange([Project.Container, DataManager.Instance, TestGame.Service<UIFrame>()]);
        return old.ConvertAll(thing => new WeakReference(thing));
    }
}
