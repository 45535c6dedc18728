/*
 * Checks the path from injected pointer events to handlers and buttons: hit order, clicks, drags,
 * cancelling, blocking, groups, masks and canvases in the world. CanvasTest supplies the stage,
 * the root and the Middle point at which most presses land. Stage.Press, Hold, Release and Drag
 * act as the finger. Probe writes down every event it receives, and the tests compare that text;
 * button tests count clicks instead. Presses that follow each other within DoubleClickSeconds can
 * count as a double click, so some tests let that time pass first.
 */
namespace Grimhold.Tests;

public sealed class RoutingTests : CanvasTest
{
    [Fact]
    public void A_tap_within_one_frame_is_told_in_order_to_the_nearest_handler_above()
    {
        var probe = AddProbe();
        // The icon has no handler of its own, so its events must climb to the probe.
        probe.Rect.AddElement("Icon").Add<Image>();

        Input.Inject(InputEvent.Down(Middle));
        Input.Inject(InputEvent.Up(Middle));
        // Down and up were injected together but are spread over two frames, so code that polls
        // Input sees both of them.
        Stage.Step();
        Assert.True(Input.Pointer.WentDown);
        Stage.Step();

        Assert.True(Input.Pointer.WentUp);
        Assert.Equal("enter down up click exit", probe.Heard);
    }

    [Fact]
    public void A_disabled_button_covers_the_button_and_the_tile_behind_it()
    {
        AddCameraLookingDown();
        var tile = new SceneObject("Tile").Add<BoxCollider>().Object.Add<Probe>();
        // The later button lies on top. The steps of 1 and 10 make the sum tell which of them was
        // clicked.
        var (lower, upper, clicks) = (Add(new Button()), Add(new Button { Interactable = false }), 0);
        lower.OnClick.Add(() => clicks += 1);
        upper.OnClick.Add(() => clicks += 10);

        Stage.Press(Middle);
        Assert.Equal((0, ""), (clicks, tile.Heard));
        Assert.Equal([upper.Object, lower.Object, tile.Object], Pointers.HitsAt(Middle).Select(hit => hit.Object));

        // With the canvas out of the way, the same point reaches the tile behind it.
        Root.Get<Canvas>()!.TakesInput = false;
        // Waits until the next press no longer counts as the second click of the first.
        Stage.Run(Pointers.DoubleClickSeconds);
        Stage.Press(Middle);
        Assert.Contains("click", tile.Heard);
    }

    [Fact]
    public void A_finger_that_lands_on_a_disabled_button_does_not_press_it_once_it_is_enabled()
    {
        var (button, clicks) = (Add(new Button { Interactable = false }), 0);
        button.OnClick.Add(() => clicks++);

        Stage.Hold(Middle);
        // The button is enabled while the finger is down. What counts is its state at the landing,
        // so only the next full press clicks.
        button.Interactable = true;
        Stage.Release();
        Assert.Equal(0, clicks);

        Stage.Press(Middle);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void The_second_click_of_a_double_click_does_not_reach_what_has_come_up_under_it()
    {
        var clicks = "";
        var (lower, upper) = (Add(new Button()), Add(new Button()));
        upper.OnClick.Add(() =>
        {
            clicks += "upper ";
            // Hiding the upper button puts the lower one under the finger just before the second
            // press.
            upper.Object.SetActive(false);
        });
        lower.OnClick.Add(() => clicks += "lower ");

        Stage.Press(Middle);
        Stage.Press(Middle);
        Assert.Equal("upper ", clicks);

        Stage.Run(Pointers.DoubleClickSeconds);
        Stage.Press(Middle);
        Stage.Press(Middle);
        // After the pause both quick presses begin on the lower button, so both count.
        Assert.Equal("upper lower lower ", clicks);
    }

    [Fact]
    public void A_block_lets_a_running_press_end_and_refuses_new_ones_until_its_owner_is_gone()
    {
        var (stick, owner) = (AddProbe(), new SceneObject("Popup"));
        Stage.Hold(Middle);

        Input.Block(owner);
        // The press that began before the block still gets its up and exit, but no click.
        Stage.Release();
        // This new press is refused entirely: the pointer is not held and the probe hears nothing.
        Stage.Hold(Middle);
        Assert.False(Input.Pointer.IsHeld);
        Stage.Release();
        Assert.Equal("enter down up exit", stick.Heard);

        // Destroying the owner is enough to lift the block; no call takes it back.
        owner.Destroy();
        Stage.Press(Middle);
        Assert.EndsWith("click exit", stick.Heard);
    }

    /// <summary>
    /// The limit lies at 10 pixels and belongs to the drag: 9 still ends in a click, while 10
    /// begins a drag and the click is left out.
    /// </summary>
    [Theory]
    [InlineData(9, "enter down up click exit")]
    [InlineData(10, "enter down begin drag up end exit")]
    public void A_drag_begins_after_a_tenth_of_an_inch_and_cancels_the_click(float pixels, string heard)
    {
        var probe = AddProbe();

        Stage.Drag(Middle, Middle + new Vector2(pixels, 0), frames: 1);

        Assert.Equal(heard, probe.Heard);
    }

    [Fact]
    public void A_button_that_is_left_before_the_release_is_not_clicked()
    {
        var (button, clicks) = (Add(new Button()), 0);
        button.OnClick.Add(() => clicks++);

        // 300 pixels lead off the button. The 50 below stay on it and still click, though they
        // exceed the distance at which a probe, which handles drags, loses its click.
        Stage.Drag(Middle, Middle + new Vector2(300, 0));
        Assert.Equal((0, false), (clicks, button.IsPressed));

        Stage.Drag(Middle, Middle + new Vector2(50, 0));
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_press_is_cancelled_once_when_its_element_goes_or_the_focus_is_lost(bool losesFocus)
    {
        var probe = AddProbe();
        Stage.Hold(Middle);

        if (losesFocus) Stage.Suspend(TimeSpan.FromSeconds(1));
        else probe.Object.SetActive(false);
        // Gives the cancelling a frame before the element returns. The late release must then add
        // neither a second cancel nor an up.
        Stage.Step();
        probe.Object.SetActive(true);
        Stage.Release();

        Assert.Equal("enter down cancel exit", probe.Heard);
    }

    /// <summary>
    /// The second case is blocked by the outer group. In the third the inner group ignores it and
    /// the click passes, while the fourth shows that ignoring the outer group does not lift the
    /// inner one's own refusal.
    /// </summary>
    [Theory]
    [InlineData(true, true, false, true)]
    [InlineData(false, true, false, false)]
    [InlineData(false, true, true, true)]
    [InlineData(true, false, true, false)]
    public void Groups_are_asked_upwards(bool outer, bool inner, bool innerIgnoresOuter, bool isClicked)
    {
        // An alpha of 0 makes the group invisible, but must not keep clicks out.
        var element = Add(new Group { Interactable = outer, Alpha = 0 }).Rect.AddElement("Inner");
        element.Add(new Group { Interactable = inner, IgnoresGroupsAbove = innerIgnoresOuter });
        var clicked = false;
        element.Add<Button>().OnClick.Add(() => clicked = true);

        Stage.Press(element);

        Assert.Equal(isClicked, clicked);
    }

    [Fact]
    public void Nothing_is_hit_outside_a_mask_or_in_a_group_that_lets_input_pass()
    {
        var mask = Add(new Mask());
        // The image is far larger than the mask, whose edge lies between 90 and 110 pixels from
        // the middle. Only the mask can therefore cause the miss at 110.
        mask.Rect.AddElement("Large").Sized(900).Add<Image>();
        Assert.NotEmpty(Pointers.HitsAt(Middle + new Vector2(90, 0)));
        Assert.Empty(Pointers.HitsAt(Middle + new Vector2(110, 0)));

        mask.Rect.Add(new Group { CatchesInput = false });
        Assert.Empty(Pointers.HitsAt(Middle));
    }

    [Theory]
    [InlineData(CanvasMode.FacingCamera)]
    [InlineData(CanvasMode.OnFloor)]
    public void A_button_in_the_world_is_pressed_where_it_is_seen(CanvasMode mode)
    {
        var (camera, place) = (AddCameraLookingDown(), new Vector3(1, 0, 2));
        var sign = new SceneObject("Sign").AddWorldCanvas("Canvas", place, mode);
        sign.Get<Canvas>()!.TakesInput = true;
        var (button, clicks) = (sign.AddElement("Button").On(Anchor.Center, 150, 0).Add<Button>(), 0);
        button.OnClick.Add(() => clicks++);

        // The button stands 150 canvas units beside the middle, which is 1.5 in the world. The
        // press at the middle misses, and the one at 1.5 and the one aimed at the button itself
        // hit, which makes 2.
        Stage.Press(camera.WorldToScreen(place).AsVector2());
        Stage.Press(camera.WorldToScreen(place + new Vector3(1.5f, 0, 0)).AsVector2());
        Stage.Press(button);

        Assert.Equal(2, clicks);
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void A_second_finger_counts_with_multi_touch_only(bool multiTouch, int fingers)
    {
        Input.MultiTouch = multiTouch;
        Input.Inject(InputEvent.Down(Middle));
        Input.Inject(InputEvent.Down(Vector2.One, finger: 1));
        Stage.Step();

        // The pointer stays with the first finger, whether or not the second is counted.
        Assert.Equal((fingers, Middle), (Input.Touches.Length, Input.Pointer.Position));
    }

    private Probe AddProbe() => Add(new Image()).Rect.Add<Probe>();

    /// <summary>
    /// Logs each pointer event as one word in order of arrival. It handles drags too, so a long
    /// enough movement turns its press into a drag.
    /// </summary>
    private sealed class Probe : Element,
        IPointerEnterHandler, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler, IPointerExitHandler,
        IDragHandler
    {
        private readonly List<string> _heard = [];

        public string Heard => string.Join(' ', _heard);

        public void OnPointerEnter(PointerEvent pointer) => _heard.Add("enter");

        public void OnPointerDown(PointerEvent pointer) => _heard.Add("down");

        /// <summary>
        /// A cancelled press arrives through the same handler as a release, and only the flag tells
        /// them apart.
        /// </summary>
        public void OnPointerUp(PointerEvent pointer) => _heard.Add(pointer.IsCancelled ? "cancel" : "up");

        public void OnPointerClick(PointerEvent pointer) => _heard.Add("click");

        public void OnPointerExit(PointerEvent pointer) => _heard.Add("exit");

        public void OnDragBegin(PointerEvent pointer) => _heard.Add("begin");

        public void OnDrag(PointerEvent pointer) => _heard.Add("drag");

        public void OnDragEnd(PointerEvent pointer) => _heard.Add("end");
    }
}
