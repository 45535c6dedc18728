/*
 * Stands in for a player who obeys the tutorial to the letter. Find looks at the scene and names
 * the one thing asked for now, Next steps the stage until there is such a thing, and FollowUntil
 * repeats this until a condition holds. A Lesson is only a promise: nothing happens until its Do
 * is called, so a test can also look at it or walk away from it.
 */
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>Does whatever the tutorial shows him and nothing else. He is carried to the pads.</summary>
internal sealed class Pupil(Stage stage)
{
    private const double Patience = 20;

    /// <summary>Waits for the next thing that he is asked to do.</summary>
    public Lesson Next()
    {
        // Looks before it steps, so a lesson that is already on screen costs no frame.
        for (var end = Time.Real.Seconds + Patience; Time.Real.Seconds < end; stage.Step())
        {
            if (Find() is { } lesson) return lesson;
        }

        throw new TimeoutException(
            $"Stuck in step {BaseTutorialSave.GetTutorialIndex()}.{BaseTutorialSave.GetLastTutorialInternalIndex()}"
            + $" before {string.Join(", ", Scenes.FindAll<UIScreenBase>().Select(screen => screen.Object.Name))}.");
    }

    public void FollowUntil(Func<bool> isFarEnough)
    {
        // The condition is tested only between lessons. One that holds just for a moment during a
        // lesson, or while Next is waiting, is missed.
        for (var count = 0; !isFarEnough(); count++)
        {
            Assert.True(count < 80, "The tutorial goes round in circles.");
            Next().Do();
        }
    }

    /// <summary>
    /// The order is the rule here: what lies on top is asked first, and the arrow on the floor
    /// comes last, when no screen is in the way. Null means wait, as during loading, while the hand
    /// has no button yet, or between phases of a raid.
    /// </summary>
    private Lesson? Find()
    {
        if (GameController.isOnLoading || Input.IsBlocked) return null;
        if (Scenes.Find<TutorialPanel>() is { } panel) return Press(panel.Object.Name, panel.ContinueButton.Rect);
        if (Scenes.Find<TutorialHandButton>() is { rect: var hand })
            return Press($"Hand {hand.ScreenBox.Center}", hand);
        if (Scenes.Find<TutorialHandPanel>() is not null) return null;
        if (Scenes.Find<BaseAttackUI>() is { } list) return Press("Opponent", list.Items[0]._attackButton.Rect);
        if (Scenes.Find<BaseInvasionResultScreen>() is { } result) return new("Result", () => Leave(result));
        if (BaseAttackController.IsInvasionState) return RaidPlay.Invasion.IsAttacking ? new("Raid", Fight) : null;
        if (Scenes.Find<ILootBoxView>() is not null || Scenes.Find<IRewardCardsView>() is not null)
            return new("Box", () => Tap(Thumb.Home));
        if (Scenes.Find<BaseBrainUIButton>() is { _tutorialHand.IsActive: true } brain)
            return Press("Brain", brain._button.Rect);

        return !ScriptedPlayer.IsScreenInTheWay && Scenes.Find<TutorialArrow>() is { } arrow
            ? new(arrow.Object.Name, () => StepOn(arrow.Transform.Position))
            : null;
    }

    /// <summary>
    /// The place is read only after the short run, so a panel that is still sliding in is tapped
    /// where it has come to rest.
    /// </summary>
    private Lesson Press(string name, Rect place) => new(name, () =>
    {
        stage.Run(0.4);
        Tap(place.ScreenBox.Center);
    });

    private void Tap(Vector2 pixel)
    {
        stage.Press(pixel);
        stage.Run(0.4);
    }

    private void StepOn(Vector3 pad)
    {
        Hero.Position = pad;
        stage.Run(1.2);
    }

    private void Fight()
    {
        var player = new ScriptedPlayer(Temperament.Newcomer, seed: 1);
        // One player is kept for the whole fight and acts once per check, for at most 180 seconds;
        // LetGo then ends his touch.
        stage.RunUntil(
            () =>
            {
                player.Act();
                return !RaidPlay.Invasion.IsAttacking;
            },
            limit: 180);
        player.LetGo();
    }

    private void Leave(BaseInvasionResultScreen result)
    {
        // The result screen offers its exit only after a while, under either of two names, so the
        // button is awaited and then looked up again.
        stage.RunUntil(() => WayOut() is not null);
        Press(result.Object.Name, WayOut()!.Rect).Do();

        static Button? WayOut() => ScriptedPlayer.ButtonsInReach.Find(it => it.Object.Name is "Decline" or "Continue");
    }

    public sealed record Lesson(string Name, Action Do);
}
