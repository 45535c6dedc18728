/*
 * Runs small screen widgets (countdowns, a currency balance, bars, a looping light, screen buttons
 * and scroll arrows) in a booted game and reads back what they show. xUnit builds a new instance
 * for each case, so the constructor boots a stage, waits for loading and adds one canvas with one
 * label, and Dispose ends that stage. The widgets write into that shared label or into images
 * added beside it. A test changes data or the clock, lets the stage run for some seconds, then
 * compares text, fill, position or visibility.
 */
using Grimhold.Content;
using UI;
using UI.HelperComponents;

namespace Grimhold.Tests;

public sealed class ScreenWidgetTests : IDisposable
{
    private readonly Stage _stage = TestGame.Boot(_ => SystemTimeDebugUtil.SetTimeType(TimeType.Device));
    private readonly Canvas _canvas;
    private readonly Label _label;

    public ScreenWidgetTests()
    {
        // The canvas goes into whichever scene is active at that moment, so loading has to be over
        // before it is added.
        _stage.RunUntil(() => GameController.instance.loaded);
        _canvas = Scenes.Active.AddScreenCanvas("Test", order: 999);
        _label = _canvas.AddLabel("Label", "", TextStyles.Amount);
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// From a day upwards only whole days are told: 51 h is 2.125 days and 60 h is 2.5, and both
    /// read "2 d". A blank format counts as none, and a negative time is shown as zero. 77.5 h is 3
    /// days and 5.5 h, of which the custom format prints the whole hours.
    /// </summary>
    [Theory]
    [InlineData(51, null, "2 d")]
    [InlineData(60, " ", "2 d")]
    [InlineData(1.5, null, "01:30:00")]
    [InlineData(-1, null, "00:00:00")]
    [InlineData(77.5, @"d\d\ h\h", "3d 5h")]
    public void A_countdown_tells_days_or_the_clock_unless_it_has_a_format(double hours, string? format, string text)
    {
        AddCountdown().StartCountdown(TimeSpan.FromHours(hours), null, format);

        Assert.Equal(text, _label.Text);
    }

    [Theory]
    [InlineData("2025-03-30")]
    [InlineData("2025-10-26")]
    public void A_countdown_takes_its_time_when_the_clocks_change(string day)
    {
        _stage.Clock.Zone = Zones.WithSummerTime;
        // Summer time in the EU starts and ends at 01:00 UTC on these two days, so the hour that
        // is advanced from 00:30 crosses the change. A countdown reckoned in local time would be
        // an hour out, with nothing left in March and two hours left in October.
        _stage.Clock.UtcNow = DateTimeOffset.Parse($"{day} 00:30Z");
        AddCountdown().StartCountdown(TimeSpan.FromHours(2));
        _stage.Clock.Advance(TimeSpan.FromHours(1));
        _stage.Run(0.5);

        // 2 h less 1 h and half a second leaves 59 min 59.5 s, and the fraction is cut off, not
        // rounded up.
        Assert.Equal("00:59:59", _label.Text);
    }

    [Fact]
    public void A_countdown_in_units_drops_the_minutes_when_they_are_over()
    {
        var view = AddCountdown();
        view.ShowsUnits = true;
        view.StartCountdown(TimeSpan.FromSeconds(61.9));
        Assert.Equal("1m 1s", _label.Text);

        // 61.9 s less 3 s is 58.9 s, which is cut to 58, and the minutes part goes once it is
        // zero. Zero seconds are still written behind a minute, as the last assertion shows.
        _stage.Run(3);
        Assert.Equal("58s", _label.Text);

        view.ShowTime(TimeSpan.FromMinutes(1));
        Assert.Equal("1m 0s", _label.Text);
    }

    [Fact]
    public void A_countdown_of_days_calls_its_own_callback_once_when_it_is_shown_again_near_its_end()
    {
        var (view, calls) = (AddCountdown(), new List<string>());
        view.StartCountdown(TimeSpan.FromSeconds(1), () => calls.Add("stale"));
        // The second start replaces the first with its callback, so "stale" must not be heard
        // although its one second runs out long before.
        view.StartCountdown(TimeSpan.FromDays(2), () => calls.Add("own"));
        _stage.Clock.Advance(TimeSpan.FromDays(2) - TimeSpan.FromSeconds(2));

        Time.Pause(this);
        view.Object.Restart();
        Assert.Equal("00:00:02", _label.Text);
        // Three seconds take the last two past zero while the game is paused. The restart and the
        // extra second that follow would expose a second call of the callback.
        _stage.Run(3);
        view.Object.Restart();
        _stage.Run(1);

        Assert.Equal(["own"], calls);
        Assert.Equal("00:00:00", _label.Text);
    }

    [Fact]
    public void A_balance_counts_up_in_a_pause_but_waits_for_flying_icons_and_never_stays_behind()
    {
        TimeManager.Pause(this);
        var receiver = _label.Object.Add<RewardReceiver>();
        _label.Object.Add(new CurrencyView
        {
            _pointsAllText = _label,
            _currencyType = CurrencyType.KeyRare,
            _rewardReceiver = receiver,
        });

        Grant(CurrencyType.KeyRare, 200);
        Grant(CurrencyType.SkipIts, 7);
        _stage.Run(0.25);
        // After 0.25 s about half of the 200 has been counted, which shows that the number climbs
        // in a pause and does not jump. The 7 of the other currency must not show up in it.
        Assert.InRange(int.Parse(_label.Text), 90, 110);
        // Restarting the view in the middle of a count makes it show the full balance at once.
        _label.Object.Restart();
        Assert.Equal("200", _label.Text);

        receiver.WillReceive = true;
        Grant(CurrencyType.KeyRare, 50);
        _stage.Run(1);
        Assert.Equal("200", _label.Text);
        // While the receiver expects icons the label keeps the old 200. The arrival of one
        // releases the count to 250.
        receiver.ReceivedDoober(new CurrencyReward());
        _stage.Run(1);
        Assert.Equal("250", _label.Text);

        receiver.WillReceive = true;
        Grant(CurrencyType.KeyRare, 5);
        // No icon arrives this time. The restart alone has to bring the label up to date, or it
        // would stay at 250 for good.
        _label.Object.Restart();
        Assert.Equal("255", _label.Text);
    }

    [Fact]
    public void A_balance_that_is_given_another_currency_shows_and_follows_that_one_alone()
    {
        var (icon, receiver) = (_canvas.AddImage("Icon", null), _label.Object.Add<RewardReceiver>());
        var view = _label.Object.Add(new CurrencyView
        {
            _pointsAllText = _label,
            _currencyType = CurrencyType.KeyRare,
            _rewardReceiver = receiver,
            _icon = icon,
        });
        Grant(CurrencyType.KeyBasic, 7);

        // The 7 was granted before the switch, so the view has to read the balance at once and not
        // wait for a change. Label, receiver and icon are checked before the stage runs again.
        view.SetCurrencyType(CurrencyType.KeyBasic);
        var keys = RewardIdentifier.Of(CurrencyType.KeyBasic);
        Assert.Equal(("7", keys), (_label.Text, receiver.Identifier));
        Assert.Same(TestGame.Service<RewardableContainer>().GetSharedSprite(keys), icon.Sprite);

        Grant(CurrencyType.KeyBasic, 2);
        Grant(CurrencyType.KeyRare, 200);
        _stage.Run(1);
        Assert.Equal("9", _label.Text);
    }

    /// <summary>
    /// The fill is 0.1 + 0.8 × ratio, so 1 of 4 gives 0.1 + 0.8 × 0.25 = 0.3. With 7 of 5 the ratio
    /// stops at 1 and the text raises the total to 7. A total of 0 has to give ratio 0, as a
    /// division would yield NaN.
    /// </summary>
    [Theory]
    [InlineData(7, 5, "7/7", 0.9f)]
    [InlineData(1, 4, "1/4", 0.3f)]
    [InlineData(0, 0, "0/0", 0.1f)]
    public void A_counting_bar_fills_its_interval(uint current, uint total, string text, float fill)
    {
        var image = _canvas.AddImage("Bar", null);
        var bar = image.Object.Add(new ProgressBar { fillInterval = new(0.1f, 0.9f) });
        image.Object.Add(new CountProgressBar { progressBar = bar, progressText = _label }).Initialize(current, total);

        Assert.Equal(text, _label.Text);
        Assert.Equal(fill, image.Fill, precision: 4);
        Assert.Equal(total > 0 ? (float)Math.Min(current, total) / total : 0, bar.FillRatio);
    }

    [Fact]
    public void A_looping_light_crosses_its_button_in_a_pause_until_it_is_stopped()
    {
        var light = _label.AddImage("Light", null).Transform;
        var flasher = _label.Object.Add(
            new ButtonMaskedFlasher { _rect = _label.Rect, _flash = light, _looping = true });
        Time.Pause(this);
        flasher.OnTransitionFinished();

        // The samples fall at 0.2, 1.0, 1.8 and 2.6 s, so the light is at the same edge again
        // every 1.6 s. Two rounds prove the loop.
        foreach (var (seconds, x) in new[] { (0.2, -480f), (0.8, 480f), (0.8, -480f), (0.8, 480f) })
        {
            _stage.Run(seconds);
            Assert.Equal(x, light.LocalPosition.X, precision: 1);
        }

        flasher.Enabled = false;
        Assert.False(Tween.IsTweening(light));
    }

    [Fact]
    public void A_screen_button_opens_a_screen_by_its_interface_and_refuses_a_class()
    {
        var screens = TestGame.Service<UIManager>();
        // The error has to be announced before the press that logs it.
        _stage.ExpectError("Type ToastPopup is not of");
        _stage.Press(AddScreenButton(typeof(ToastPopup)));
        Assert.False(screens.IsOpen<IToastPopup>());

        // Lets the double-click time pass, so that the next press counts as a click of its own.
        _stage.Run(Pointers.DoubleClickSeconds);
        _stage.Press(AddScreenButton(typeof(IToastPopup)));
        Assert.True(screens.IsOpen<IToastPopup>());
    }

    /// <summary>
    /// Position 1 is the top of the list and 0 its bottom. Two rows fit into the view, so neither
    /// arrow shows even at the top.
    /// </summary>
    [Theory]
    [InlineData(2, 1, false, false)]
    [InlineData(30, 1, false, true)]
    [InlineData(30, 0.5f, true, true)]
    [InlineData(30, 0, true, false)]
    public void Scroll_arrows_show_where_there_is_more(int rows, float position, bool up, bool down)
    {
        var list = _canvas.AddList("List");
        for (var i = 0; i < rows; i++) list.Content.AddCard("Row");
        var (above, below) = (_canvas.AddImage("Up", null).Object, _canvas.AddImage("Down", null).Object);
        list.Object.Add(new ScrollViewDirectionArrowsHandler
        {
            scrollRect = list,
            arrows = { [ScrollDirection.BottomToTop] = above, [ScrollDirection.TopToBottom] = below },
        });

        list.VerticalPosition = position;
        _stage.Step(12);

        Assert.Equal((up, down), (above.IsActive, below.IsActive));
    }

    private static void Grant(CurrencyType type, long amount) =>
        DataManager.Instance.Get<CurrencyData>().Add(type, amount, new(Placement.debug));

    private CountdownView AddCountdown() => _label.Object.Add(new CountdownView { _text = _label });

    /// <summary>
    /// The screen is named by the full name of its type, as a string, so a wrong type only comes to
    /// light when the button is pressed.
    /// </summary>
    private ScreenOpenButton AddScreenButton(Type screen) => _canvas.AddButton("Open", "").Object.Add(
        new ScreenOpenButton { screenType = screen.FullName!, properties = new ToastPopupProperties("Hello", 1) });
}
