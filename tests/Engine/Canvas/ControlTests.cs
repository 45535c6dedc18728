/*
 * Tests toggles, sliders and text fields by way of injected touches and keys, as a player would
 * work them. CanvasTest supplies the stage and a canvas on which a unit is a pixel, and Add puts a
 * control of known size in its middle. Listeners collect the values told, so a test can tell a
 * change by the player from one made by code. The text field tests share AddField and its limit of
 * six signs.
 */
namespace Grimhold.Tests;

public sealed class ControlTests : CanvasTest
{
    [Fact]
    public void A_toggle_tells_of_clicks_but_not_of_what_code_sets()
    {
        var (toggle, told) = (Add(new Toggle { OnMark = Root.AddElement("Mark").Object }), new List<bool>());
        toggle.OnValueChanged.Add(told.Add);

        // Set by code, so no true may reach the list; the press then turns the toggle off, which
        // is the one value told.
        toggle.IsOn = true;
        Stage.Press(toggle);

        Assert.Equal([false], told);
        Assert.False(toggle.OnMark!.IsActive);
    }

    [Fact]
    public void A_slider_clamps_what_is_written_and_follows_the_finger_beyond_its_end()
    {
        var (slider, told) = (Add(new Slider { Max = 10, WholeNumbers = true }), new List<float>());
        slider.OnValueChanged.Add(told.Add);

        slider.Value = 99;
        Assert.Equal(10, slider.Value);

        // The slider is 200 wide, so the press at 42 right of the middle lies at 142 / 200 of 10,
        // or 7.1, rounded to 7. The finger then ends far left of the slider, which gives 0. The 10
        // written by code is not in the list.
        Stage.Drag(Middle + new Vector2(42, 0), Middle - new Vector2(400, 0), frames: 1);
        Assert.Equal([7, 0], told);
    }

    [Fact]
    public void A_text_field_edits_whole_signs_at_its_caret_up_to_its_limit()
    {
        var field = AddField();
        Stage.Press(field);

        // The e and its combining accent are two chars but one sign, so a single Backspace has to
        // remove both.
        Stage.Type("ae\u0301c");
        Stage.Press(Key.Left);
        Stage.Press(Key.Backspace);
        // "ac" is left with the caret between its letters. The line break is dropped and four
        // places are free, so 1234 goes in and 56 is cut off.
        App.Clipboard = "1\n23456";
        Input.Inject(InputEvent.KeyDown(Key.LeftControl));
        Stage.Press(Key.V);

        Assert.Equal("a1234c", field.Label.Text);
    }

    [Fact]
    public void What_is_selected_in_a_text_field_is_cut_copied_and_typed_over()
    {
        var field = AddField();
        Stage.Press(field);
        Stage.Type("abcdef");

        Stage.Press(Key.Home);
        // Three steps right and one back leave "ab" selected, which shows that the moving end of a
        // selection can shrink it.
        Holding(Key.LeftShift, Key.Right, Key.Right, Key.Right, Key.Left);
        Holding(Key.RightControl, Key.X);
        Assert.Equal(("ab", "cdef"), (App.Clipboard, field.Text));

        Holding(Key.LeftControl, Key.A, Key.C);
        Stage.Type("123");
        // "cdef" is pasted after "123", and the limit of six drops the f.
        Holding(Key.LeftControl, Key.V);
        Assert.Equal("123cde", field.Text);

        var box = field.Rect.ScreenBox;
        Stage.Drag(box.At(Anchor.Right), box.At(Anchor.Left));
        // An arrow key without Shift gives up the selection and puts the caret at its right end,
        // so Backspace takes just the e.
        Stage.Press(Key.Right);
        Stage.Press(Key.Backspace);
        Assert.Equal("123cd", field.Text);

        Stage.Drag(box.At(Anchor.Left), box.At(Anchor.Right));
        Stage.Press(Key.Delete);
        Assert.Equal("", field.Text);

        void Holding(Key held, params Key[] pressed)
        {
            Input.Inject(InputEvent.KeyDown(held));
            foreach (var key in pressed) Stage.Press(key);
            Input.Inject(InputEvent.KeyUp(held));
        }
    }

    [Fact]
    public void A_text_field_takes_all_keys_until_a_press_elsewhere_ends_the_edit()
    {
        var (field, ends) = (AddField(), new List<string>());
        field.OnEndEdit.Add(ends.Add);
        Stage.Press(field);

        // W is not released in this test. While the field is edited it must not steer; once the
        // edit ends, the key that is still down counts again.
        Input.Inject(InputEvent.KeyDown(Key.W));
        Stage.Type("w");
        Assert.Equal(Vector2.Zero, Input.Keys.Direction);

        Stage.Press(Vector2.Zero);
        Assert.Equal(Vector2.UnitY, Input.Keys.Direction);
        Assert.Equal(["w"], ends);
    }

    private TextField AddField()
    {
        var field = Add(new TextField { CharacterLimit = 6 }, 600, 100);
        field.Label = field.Rect.AddElement("Text").Stretch().Add<Label>();
        return field;
    }
}
