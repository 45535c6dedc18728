/*
 * Exercises the screens and widgets around raids in a running game, from the invasion intro to the
 * countdown. Start comes before anything else; screens are then opened through UIManager, and
 * Stage moves frames and input on, because the views change only as time runs. Two tests keep the
 * screen they got from the first opening and read or press it again later, which relies on that
 * same instance still being in use.
 */
using Grimhold.Content;
using static Grimhold.Tests.RaidPlay;

namespace Grimhold.Tests;

public sealed class RaidWidgetTests : LeagueTest
{
    [Fact]
    public void An_opening_that_is_cut_short_leaves_no_pause_and_the_next_shows_everything_again()
    {
        Start(brainPower: 0);
        var frame = TestGame.Service<UIManager>();
        var opponents = new BaseInvasionStartScreenProperties(Bot(1), Bot(2));
        var screen = (BaseInvasionStartScreen)frame.Open<IBaseInvasionStartScreen>(opponents)!;
        Stage.Run(0.4);
        frame.Close<IBaseInvasionStartScreen>();
        // By now 1.9 s have passed since the opening, beyond the 1.1 s at which an uncut one has
        // paused the game, so a step left running would show here.
        Stage.Run(1.5);
        Assert.Equal((ScreenState.Closed, false), (screen.GetState(), Time.IsPaused));

        frame.Open<IBaseInvasionStartScreen>(opponents);
        Stage.Run(1.1);
        Assert.Equal((true, true), (screen._targetProfile.Object.IsActive, Time.IsPaused));
        // Nothing calls Close this time: within 3.6 s the screen has to close itself and release
        // its pause.
        Stage.Run(2.5);
        Assert.Equal((ScreenState.Closed, false), (screen.GetState(), Time.IsPaused));
    }

    [Fact]
    public void A_blank_name_is_refused_and_any_other_reaches_the_table_as_plain_text()
    {
        Start(brainPower: 0);
        var frame = TestGame.Service<UIManager>();
        var editor = ((BaseProfileScreen)frame.Open<IBaseProfileScreen>()!).FindBelow<BaseNameEditUI>()!;
        var before = BaseDefence.Save.BaseName;
        Stage.Run(0.5);

        Rename("   ");
        Assert.Equal((before, true), (BaseDefence.Save.BaseName, editor._forbiddenNameView.IsActive));
        Rename(" <size=900>Me");
        frame.Open<IBaseLeaderboardScreen>();
        Stage.Run(0.5);

        var own = Scenes.Find<BaseLeaderboardUI>()!.Items.Single(row => row._bg.Color == row._playerColor);
        Assert.Equal(" <size=900>Me", own._nameLabel.Text);
        // The name keeps its tag as text. If the label obeyed the tag, a size of 900 would push
        // the height far above 100.
        Assert.InRange(own._nameLabel.PreferredSize.Y, 1, 100);

        void Rename(string name)
        {
            Stage.Press(editor._nameEditButton);
            editor._nameInput.Text = name;
            Stage.Press(Key.Enter);
        }
    }

    /// <summary>
    /// With 0 the press and release come without a frame between them, with 1 they straddle a
    /// frame; neither may open the table during the restart.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_profile_that_outlives_its_scene_opens_the_table_when_the_next_one_runs(int framesHeld)
    {
        Start(brainPower: 0);
        var profile = (BaseProfileScreen)TestGame.Service<UIManager>().Open<IBaseProfileScreen>()!;
        Stage.Run(0.5);

        GameController.instance.Restart();
        Stage.Hold(profile._leaderboardButton.Rect.ScreenBox.Center);
        Stage.Step(framesHeld);
        Stage.Release();
        Assert.Null(Scenes.Find<BaseLeaderboardUI>());

        Stage.RunUntilInCoreScene();
        Stage.Press(profile._leaderboardButton);
        Assert.NotEmpty(Scenes.Find<BaseLeaderboardUI>()!.Items);
    }

    [Fact]
    public void The_hand_drags_and_the_countdown_grows_in_real_time()
    {
        Start(brainPower: 0);
        var canvas = Scenes.Active.AddScreenCanvas("Test", 0);
        var (hand, label) = (new SceneObject("Hand"), canvas.AddLabel("Time", "", TextStyles.Amount));
        var goal = new SceneObject("Goal").AddChild("Spot", Vector3.Right * 300);
        hand.Add(new TutorialHandDrag { target = goal.Transform });
        label.Object.Add(new RouletteTimerView { _txt = label });
        TimeManager.Pause(this);

        // The pause does not stop either widget. The countdown fits a start at 5: 2.5 s leave 2.50
        // and 5.5 s leave -0.50, so it runs on below zero. Its scale fits 1 + elapsed / 5, giving
        // 1.5 at half time, but stops at 2 instead of reaching 2.1.
        Stage.Run(2.5);
        Assert.Equal(300, hand.Transform.Position.X, tolerance: 0.1);
        Assert.Equal(0.9, hand.Transform.LocalScale.X, tolerance: 0.01);
        Assert.Equal("2.50", label.Text);
        Assert.Equal(1.5, label.Transform.LocalScale.X, tolerance: 0.01);

        Stage.Run(3);
        Assert.Equal(150, hand.Transform.Position.X, tolerance: 25);
        Assert.Equal(("-0.50", 2), (label.Text, label.Transform.LocalScale.X));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_object_shows_in_the_mode_that_it_is_meant_for(bool atHome)
    {
        Start(brainPower: 0, atHome);
        var (inBase, outside) = (new SceneObject("In"), new SceneObject("Out"));
        inBase.Add(new BaseOnlyCondition { _isVisible = true });
        outside.Add(new BaseOnlyCondition { _isVisible = false });
        // No frame runs after Add, so the condition has to switch its object as it is added.
        Assert.Equal((atHome, !atHome), (inBase.IsActive, outside.IsActive));
    }
}
