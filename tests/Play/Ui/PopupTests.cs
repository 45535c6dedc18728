/*
 * Tests how single popups open, report their answers and close, and what they do to pause and
 * input meanwhile. A fresh game is booted for each test case; the constructor waits until loading
 * is over and input is free, and Dispose ends the stage. Callbacks write short words into _calls,
 * so one comparison checks which of them ran, how often and in which order. The short runs between
 * the steps leave time for popups to open and close.
 */
namespace Grimhold.Tests;

public sealed class PopupTests : IDisposable
{
    private readonly Stage _stage = TestGame.Boot();
    private readonly List<string> _calls = [];

    /// <summary>
    /// Without this wait a test could press while input is still blocked, or find a pause that is
    /// not its popup's doing.
    /// </summary>
    public PopupTests() => _stage.RunUntil(() => !GameController.isOnLoading && !Input.IsBlocked);

    /// <summary>
    /// Looked up on each use, because a reload of the game replaces the services.
    /// </summary>
    private static UIManager Ui => TestGame.Service<UIManager>();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_message_holds_the_game_until_it_has_gone()
    {
        var message = new OneButtonPopupProperties("Title", "Text") { OkayButtonPressed = () => _calls.Add("okay") };
        message.OnClosed += () => _calls.Add("closed");
        var popup = (OneButtonPopupV2)Ui.Open<IOneButtonPopup>(message)!;
        _stage.Run(0.3);

        _stage.Press(popup.okayButton);
        // The button's callback runs at once, while OnClosed and the end of the pause wait until
        // the popup has gone.
        Assert.Equal(["okay"], _calls);
        Assert.True(TimeManager.IsPaused);

        _stage.Run(0.4);
        Assert.Equal(["okay", "closed"], _calls);
        Assert.False(TimeManager.IsPaused);
    }

    [Fact]
    public void A_message_lets_the_game_go_on_even_if_its_listener_fails()
    {
        var message = new OneButtonPopupProperties("Title", "Text");
        message.OnClosed += () => throw new IOException("trouble");
        // Announced before the listener throws, so that the stage accepts the logged error.
        _stage.ExpectError("trouble");

        Ui.Open<IOneButtonPopup>(message);
        Ui.Close<IOneButtonPopup>();
        _stage.Run(0.5);

        // The exception must not skip the steps that lift the pause and free the input.
        Assert.False(TimeManager.IsPaused || Input.IsBlocked);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_slow_menu_ignores_presses_at_first_where_the_base_is_switched_on(bool hasBase)
    {
        RemoteConfigLoader.BaseSystemConfig.IsEnable = hasBase;
        var panel = new SceneObject("Offer", active: false);
        var group = panel.Add<Group>();
        panel.Add(new UIMenu { pause = true, InputDelay = 1.5f }).Open(over: true);

        // The delay is 1.5 seconds: 1.4 lies just before its end and 1.6 just after. Without the
        // base the menu already takes presses at the first check.
        _stage.Run(1.4);
        Assert.Equal(!hasBase, group.Interactable);
        _stage.Run(0.2);
        Assert.True(group.Interactable);
    }

    [Theory]
    [InlineData("Primary", true, "primary True")]
    [InlineData("Secondary", true, "secondary False")]
    [InlineData("Close", false, "close False")]
    public void A_question_tells_which_button_was_pressed(string button, bool closes, string told)
    {
        var question = new TwoButtonPopupProperties { ShowCloseButton = true, AutoCloseOnSelection = closes };
        question.PrimaryButtonClicked += () => _calls.Add("primary");
        question.SecondaryButtonClicked += () => _calls.Add("secondary");
        question.CloseButtonClicked += () => _calls.Add("close");
        // Is told of each choice after the button's own event, with true for the primary button
        // alone; hence "close False".
        question.OnSelection += isPrimary => _calls.Add($"{isPrimary}");
        var popup = (TwoButtonPopup)Ui.Open<ITwoButtonPopup>(question)!;
        _stage.Run(0.3);

        _stage.Press(popup.ButtonNamed(button));
        _stage.Run(0.5);

        Assert.Equal(told, string.Join(' ', _calls));
        // The close button is tested with AutoCloseOnSelection off, so that question has to remain
        // open after its answer.
        Assert.Equal(!closes, Ui.IsOpen<ITwoButtonPopup>());
    }

    [Fact]
    public void A_toast_keeps_its_own_time_after_an_early_close_and_across_a_restart()
    {
        // Its one second would run out half a second into the second toast, and must not close
        // that one.
        Ui.Open<IToastPopup>(new ToastPopupProperties("First", 1));
        Ui.Close<IToastPopup>();
        _stage.Run(0.5);
        var toast = Ui.Open<IToastPopup>(new ToastPopupProperties("Second", 2))!;

        GameController.instance.Restart();

        // RunUntil returns the seconds that passed. The second toast has to last its own 2, within
        // 0.05, although the game restarts meanwhile.
        Assert.Equal(2, _stage.RunUntil(() => toast.GetState() == ScreenState.Closing), 0.05);
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(3.05)]
    public void A_toast_takes_the_place_of_one_that_is_still_on_the_screen(double seconds)
    {
        // Brings up the first toast. The two cases replace it soon after it has opened and late in
        // its time.
        AvatarUtils.SelectAvatar();
        _stage.Run(seconds);

        // The file does not exist, so the picture is refused and a toast says so.
        _stage.Await(AvatarUtils.LoadPickedAvatar("missing.png", CancellationToken.None));
        _stage.Run(1);

        Assert.Equal(LocaHelper.GetText("avatar_refused"), Scenes.Find<ToastPopup>()?.descriptionText.Text);
        // With the second above this makes 3.5, after which no toast may be left, neither the old
        // nor the new.
        _stage.Run(2.5);
        Assert.False(Ui.IsOpen<IToastPopup>());
    }

    [Fact]
    public void A_text_flash_rises_into_view_and_leaves_the_game_undimmed()
    {
        var flash =
            (TextPopup)Ui.Open<ITextPopup>(new TextPopupProperties("No", 1, animType: TextPopupAnimType.Bottom))!;
        _stage.Run(0.5);

        Assert.Equal((flash._padding - 960 + 350, 1), (flash.textField.Rect.Position.Y, flash.textField.Alpha));
        Assert.Null(Scenes.Find<PopupBackgroundBlocker>());
        // The flash is given 1 second; after 1.3 in total it has to be closed.
        _stage.Run(0.8);
        Assert.False(Ui.IsOpen<ITextPopup>());
    }

    [Fact]
    public void A_question_that_is_asked_anew_carries_only_its_latest_answers()
    {
        var questions = ActionPopupController.instance;
        questions.EnablePopup("First", "", () => _calls.Add("first"), null);
        // Asked while the first question is still open, so its callback has to replace the earlier
        // one instead of joining it.
        questions.EnablePopup("Second", "", () => _calls.Add("second"), null);
        _stage.Run(0.5);

        _stage.Press(questions.actionPopup.yesButton);
        // A second press on the answered question must not call the callback again.
        _stage.Press(questions.actionPopup.yesButton);
        _stage.Run(0.2);

        Assert.Equal(["second"], _calls);
        Assert.False(questions.actionPopup.Object.IsActive);
    }

    [Fact]
    public void A_menu_that_has_shrunk_away_comes_back_at_full_size()
    {
        var question = ActionPopupController.instance.actionPopup;
        var widths = new List<float>();
        for (var showing = 0; showing < 2; showing++)
        {
            question.EnablePopup("Title", "", null, null);
            _stage.Run(0.5);
            // The box on the screen includes the scale, so a menu that stayed shrunk after closing
            // would give a smaller second width.
            widths.Add(question.yesButton.Object.Rect.ScreenBox.Size.X);
            question.uIMenu.Close();
            _stage.Run(0.5);
        }

        Assert.Equal(widths[0], widths[1]);
    }

    [Fact]
    public void A_reload_replaces_the_frame_and_takes_its_popups_along()
    {
        var frame = TestGame.Service<UIFrame>();
        Ui.Open<IOneButtonPopup>(new OneButtonPopupProperties("Title", "Text"));

        // The popup is left open on purpose: its pause and input block have to vanish together
        // with the old frame.
        _stage.Await(ApplicationState.ReloadGameAsync());
        _stage.Run(1);

        Assert.NotSame(frame, Assert.Single(Scenes.FindAll<UIFrame>()));
        Assert.False(Ui.IsOpen<IOneButtonPopup>() || TimeManager.IsPaused || Input.IsBlocked);
        // Opening another popup shows that the new frame works.
        Assert.NotNull(Ui.Open<ILoadingPopup>());
    }
}
