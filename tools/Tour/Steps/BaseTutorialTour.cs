/*
 * Plays the tutorial of the base in one go, from naming it through a raid, a loot box, a first
 * building and the upgrades to the return into story mode. The helpers obey the tutorial's own
 * signs: Continue presses a panel's button, FollowArrow walks to the arrow and PressHand presses
 * where the hand points. Their order is that of the tutorial, so each part relies on the state in
 * which the one before it left the game.
 */
using Gameplay.GridSystemAdapter.Save.Data.Base;
using static Grimhold.Tests.RaidPlay;

namespace Grimhold.Tour;

internal static class BaseTutorialTour
{
    /// <summary>In the shipped game he meets his base between two worlds; the classic one leads him there.</summary>
    [Step(Profile.Shipped, Profile.Classic)]
    public static void Newcomer(Tourist tour)
    {
        var isLedThere = tour.Profile == Profile.Classic;
        // The classic game starts at level 3 with the base button still hidden and nothing
        // dismissed, so that the introduction can be followed. The shipped one starts at level 6
        // with the button shown and goes home directly.
        tour.Start(level: isLedThere ? 3 : 6, dismiss: !isLedThere, save: data =>
            data.Get<BaseTutorialData>().IsBaseButtonShown = !isLedThere);
        if (isLedThere) FollowIntroduction(tour);
        else tour.Stage.GoHome();

        CloseOthersUntil<T1BaseNamePanel>(tour);
        tour.Press("Edit");
        tour.Stage.Type(" Keep");
        Continue<T1BaseNamePanel>(tour);
        // Only the end is compared, because the typing adds to the name that the panel already
        // holds.
        tour.Expect(BaseDefence.Save.BaseName.EndsWith(" Keep"));
        Continue<T1BrainActivationPanel>(tour);
        Raid(tour);
        OpenBox(tour);
        Build(tour);
        Upgrade(tour);

        tour.Expect(BaseTutorialSave.IsTutorialComplete());
        foreach (var target in (string[])[BaseDefence.BaseStation, BaseDefence.StarterUnit, "Gun"])
            tour.ExpectEqual(2, BaseUpgradeHandler.GetLevel(target));
        tour.Press("Close", within: tour.WaitFor<BaseAttackScreen>());
        tour.Press(HudSlot.Profile);
        tour.Press("Explain");
        var card = tour.WaitFor<BaseInfoTutorialUI>();
        tour.ExpectEqual(UpgradeTargets.LevelText(2), card._baseLevelLabel.Text);
        Continue<T1BrainPowerPanel>(tour);
        tour.Press("Close", within: tour.WaitFor<BaseProfileScreen>());
        tour.Press(HudSlot.Base);
        tour.WaitForRestart();
        tour.Expect(GameModeController.isInStoryMode);
    }

    private static void FollowIntroduction(Tourist tour)
    {
        CloseOthersUntil<ProfileButtonIntro>(tour);
        tour.Press("Button", within: tour.WaitFor<ProfileButtonIntro>());
        Continue<T1BrainPowerPanel>(tour);
        tour.Stage.Run(4.5);
        tour.Picture("base button");
        tour.Press("Button", within: tour.WaitFor<BaseButtonIntro>());
        tour.WaitForRestart(dismiss: false);
    }

    private static void Raid(Tourist tour)
    {
        FollowArrow(tour);
        Continue<T2AttackExplanationPanel>(tour);
        var list = tour.WaitFor<BaseAttackScreen>()._attack;
        // The second opponent is looked at below, so the list must hold at least two entries
        // first.
        tour.WaitUntil(() => list.Items.Count > 1);
        tour.Picture("first opponent");
        // The way out and the second opponent are both locked, which leaves the first opponent as
        // the one to attack.
        tour.Expect(!tour.CanPress("Close") && !list.Items[1]._attackButton.IsInteractable);
        tour.Press(list.Items[0]._attackButton);
        var advice = tour.WaitFor<T2InGameTextsPanel>();
        tour.Picture("advice");

        var player = new Debug.ScriptedPlayer(Debug.Temperament.Newcomer, seed: 1);
        // The condition does the playing as well: each time it is checked, the scripted player
        // acts once, until the attack is over. The fixed seed gives the player the same random
        // numbers in every run.
        tour.WaitUntil(
            () =>
            {
                player.Act();
                return !Invasion.IsAttacking;
            },
            limit: 180);
        player.LetGo();
        tour.Press("Decline", within: tour.WaitFor<BaseInvasionResultScreen>());
        // The panel was fetched before the raid, so its texts can still be checked here: none may
        // be left showing.
        tour.Expect(!advice.InGameTexts.Exists(text => text.IsActive));
        tour.WaitForRestart(dismiss: false);
    }

    private static void OpenBox(Tourist tour)
    {
        CloseOthersUntil<T3BaseUpgradePanel>(tour);
        Continue<T3BaseUpgradePanel>(tour);
        FollowArrow(tour);
        Continue<T4LootBoxIntroPanel>(tour);
        PressHand(tour, "free box");
        CloseOthersUntil<T4PlaceUnitsPanel>(tour);
        var example = tour.WaitFor<TutorialHandDrag>();
        // The example hand keeps moving, so the picture waits until it is less than one unit from
        // its target.
        tour.WaitUntil(() => example.Transform.Position.Distance(example.target.Position) < 1);
        tour.Picture("hand on the tile");
        Continue<T4PlaceUnitsPanel>(tour);
    }

    private static void Build(Tourist tour)
    {
        // With the unified grid there is no build button to press first, and the hand itself leads
        // on to the upgrades. Otherwise the Brain button has to be pressed at the end, or Upgrade
        // would find no hand to follow.
        var isUnified = BaseDefence.Config.UnifiedGridMode;
        FollowArrow(tour);
        if (!isUnified) PressHand(tour, "build");
        PressHand(tour, "card");
        PressHand(tour, "tile");
        tour.ExpectEqual(1, BaseDefence.Save.GridObjects.Count);
        PressHand(tour, "on to the upgrades");
        if (isUnified) return;

        tour.Stage.Run(0.5);
        tour.Picture("brain button");
        tour.Press("Brain");
    }

    private static void Upgrade(Tourist tour)
    {
        // These words only name the pictures. What gets pressed is decided by the hand, so a
        // changed order in the tutorial would show up as wrongly named pictures.
        foreach (var target in (string[])["base", "base at once", "units", "unit", "unit at once"])
            PressHand(tour, target);
        Continue<T5AttackAgainPanel>(tour);
        FollowArrow(tour);
        PressHand(tour, "raider");
        PressHand(tour, "weapon");
        Continue<T5PistolUpgradePanel>(tour);
        PressHand(tour, "weapon at once");
        Continue<T6FinalPanel>(tour);
    }

    private static void Continue<TPanel>(Tourist tour) where TPanel : TutorialPanel =>
        tour.Press(tour.WaitFor<TPanel>().ContinueButton);

    private static void FollowArrow(Tourist tour)
    {
        var arrow = tour.WaitFor<TutorialArrow>();
        tour.Stage.Run(1);
        tour.Picture(arrow.Object.Name);
        tour.WalkTo(arrow.Transform.Position);
    }

    /// <summary>Presses where the hand points, whether it is the button itself or only shows the way.</summary>
    private static void PressHand(Tourist tour, string picture)
    {
        var hand = tour.WaitFor<TutorialHandButton>();
        tour.Picture(picture);
        tour.Stage.Press(hand.rect.ScreenBox.Center);
        tour.Stage.Run(0.2);
    }

    /// <summary>
    /// Clears the way for up to 60 rounds of half a second, 30 seconds of play in all. Escape is
    /// held back while reward cards are shown, and the shop is left by the Home key. If the screen
    /// has not come by then, the last WaitFor has to settle it.
    /// </summary>
    private static void CloseOthersUntil<TScreen>(Tourist tour) where TScreen : class
    {
        for (var tries = 0; tries < 60 && Scenes.Find<TScreen>() is null; tries++)
        {
            if (Debug.ScriptedPlayer.IsScreenInTheWay && Scenes.Find<RewardCardsView>() is null)
                tour.Stage.Press(Key.Escape);
            if (Scenes.Find<ShopUICanvas>() is not null) tour.Stage.Press(Debug.Thumb.Home);
            tour.Stage.Run(0.5);
        }

        tour.WaitFor<TScreen>();
    }
}
