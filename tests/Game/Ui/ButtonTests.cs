/*
 * Drives buttons, links and a scroll arrow through simulated input on a canvas. Each test builds
 * its elements, presses or holds them through the stage, and lets time run where a delay or a
 * scroll needs it.
 */
namespace Grimhold.Tests;

public sealed class ButtonTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    /// <summary>
    /// Created after the stage, as field initialisers run in the order they are written; the canvas
    /// needs a started stage to live in.
    /// </summary>
    private readonly Rect _canvas = new SceneObject("Root").AddCanvas("Canvas");

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_click_locks_all_guarded_buttons_until_its_follow_up_and_two_fingers_make_no_click()
    {
        var calls = new List<string>();
        var (left, right) = (Guarded(Anchor.Left), Guarded(Anchor.Right));
        left.OnClick.Add(() => calls.Add("left"));
        left.AfterDelay.Add(() => calls.Add("after"));
        right.OnClick.Add(() => calls.Add("right"));

        _stage.Press(left);
        // left was pressed just before and its delay of 0.5 seconds has not passed, so this press
        // is dropped, not kept for later. The same press a second later counts.
        _stage.Press(right);
        _stage.Run(1);
        _stage.Press(right);
        _stage.Run(1);
        // A second finger stays down, so the following press of left adds no call.
        Input.Inject(InputEvent.Down(Screen.Size / 2, finger: 1));
        _stage.Press(left);

        Assert.Equal(["left", "after", "right"], calls);
    }

    [Theory]
    [InlineData("https://example.org/terms", true)]
    [InlineData("file:///bin/sh", false)]
    public void A_link_in_a_text_is_opened_only_if_it_is_a_web_address(string address, bool isOpened)
    {
        var label =
            _canvas.AddElement("Terms").Sized(800, 100).Add(new Label { Text = $"<link=\"{address}\">Terms</link>" });
        label.Object.Add<HyperLinkOpener>();

        _stage.Press(label);

        // The headless desktop records addresses instead of opening them, so a refused link shows
        // as a missing entry.
        Assert.Equal(isOpened, ((HeadlessDesktop)App.Desktop).OpenedAddresses.Contains(new Uri(address)));
    }

    [Fact]
    public void A_held_arrow_scrolls_until_it_is_let_go_even_in_a_pause()
    {
        // Scrolling has to go on by a time that the pause does not stop.
        TimeManager.Pause(this);
        var window = _canvas.AddElement("List").At(Anchor.Top).Sized(400);
        var list = window.Add(new ScrollView { Content = window.AddElement("Content").AlongTop(2400) });
        var arrow = _canvas.AddElement("Down").Add<Image>().Object.Add(new ScrollArrowHold { scrollRect = list });
        _stage.Step();

        _stage.Hold(arrow.Transform.Position.AsVector2());
        _stage.Run(1);
        _stage.Release();
        // A scroll that went on after the release would leave the tolerance of 0.01 during this
        // second.
        _stage.Run(1);

        Assert.Equal(0.8f, list.VerticalPosition, 0.01f);
    }

    /// <summary>
    /// The delay is half of the one-second runs, so the lock is over after each of them.
    /// </summary>
    private ClickableButton Guarded(Vector2 anchor) =>
        _canvas.AddElement("Button").At(anchor).Add<Button>().Object.Add(new ClickableButton { delay = 0.5f });
}
