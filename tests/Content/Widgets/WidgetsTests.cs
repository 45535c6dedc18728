/*
 * Plays through the widgets as a player would: it builds them on one canvas, steps the stage so
 * that they are laid out, presses them and looks at the outcome. Sounds serve as the record of
 * what a press did, since the constructor collects the name of every clip played in a list. The
 * later tests look at layout, copying, long lists, the hiding of the world behind backdrops, and
 * memory use per frame.
 */
using Grimhold.Content;
using Grimhold.Content.Art;
using Util;

namespace Grimhold.Tests;

public sealed class WidgetsTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly Rect _screen = new SceneObject("Screen").AddCanvas("Canvas");
    private readonly List<string> _heard = [];

    public WidgetsTests()
    {
        LooksAndSounds.Register();
        Sound.Played += clip => _heard.Add(clip.Name);
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_button_that_its_own_click_disables_clicks_first_and_refuses_only_the_next_press()
    {
        var button = _screen.AddButton("Buy", "Buy");
        // The handler disables the button during its own click. That press must still sound as a
        // click, and the two after it as denied.
        button.OnClick.Add(() => button.Interactable = false);
        _stage.Step();

        for (var press = 0; press < 3; press++) _stage.Press(button);
        _stage.Run(1);

        Assert.Equal([SoundKeys.Click, SoundKeys.Denied, SoundKeys.Denied], _heard);
        // Whatever turn a refused press gives the button must have died away within the second.
        Assert.Equal(0, button.Transform.LocalRotation.AngleTo(Quaternion.Identity), 0.1);
    }

    [Fact]
    public void A_popup_opens_while_the_game_is_paused_and_covers_what_lies_behind_it()
    {
        var behind = _screen.AddButton("Behind", "Behind").At(Anchor.Bottom);
        Time.Pause(this);
        var popup = _screen.AddPopup("Title");

        _stage.Run(0.5);
        // The popup lies over this button, so the press must leave no sound between those of
        // opening and closing.
        _stage.Press(behind);
        _stage.Press(popup.Close);

        // Full scale after half a second shows that the opening animation runs on in a pause.
        Assert.Equal(Vector3.One, popup.Sheet.Transform.LocalScale);
        Assert.Equal([SoundKeys.PopupOpen, SoundKeys.PopupClose], _heard);
    }

    [Fact]
    public void A_stacked_sheet_grows_with_its_text_and_leaves_no_gap_for_what_is_hidden()
    {
        var popup = _screen.AddPopup("Title").Stacked(spacing: 10);
        var text = popup.Body.AddParagraph("Text", "Short").Fitting(least: 100);
        var note = popup.Body.AddElement("Note").Sized(800, 90);
        var button = popup.Body.AddButton("Okay", "Okay").Sized(400, 150);
        _stage.Step();
        var (height, ribbon) = (popup.Sheet.Height, popup.Title.Rect.ParentRect!);
        var ribbonPlace = ribbon.Position;
        // The sheet adds 190 to its stacked content, here 100 for the text at its least height, 90
        // and 150 for the others, and two gaps of 10, which makes 550.
        Assert.Equal(190 + 100 + 10 + 90 + 10 + 150, height);

        note.Object.SetActive(false);
        _stage.Step();
        // The hidden note takes its 90 and one gap of 10 with it, so 550 becomes 450.
        Assert.Equal(height - 100, popup.Sheet.Height);

        text.Text = string.Join(' ', Enumerable.Repeat("many words", 60));
        _stage.Step();
        Assert.True(text.Rect.Height > 300, $"The text is {text.Rect.Height} high");
        Assert.False(text.Overflows);
        Assert.Equal(190 + text.Rect.Height + 10 + 150, popup.Sheet.Height, 0.1f);
        // Positions in the body count downwards as negative numbers, so this holds when the
        // button's lower edge meets the lower edge of the body.
        Assert.Equal(button.Rect.Height / 2, button.Rect.Position.Y + popup.Body.Height, 0.1f);
        Assert.Equal(ribbonPlace, ribbon.Position);
    }

    [Fact]
    public void The_tabs_of_a_copy_turn_its_own_pages_and_tell_only_of_a_change()
    {
        var template = SceneObject.Template("Shop").Rect.Sized(1000);
        // The pages are objects of the template. The copy must point to its own pages instead, or
        // pressing its tabs would leave A and B below the shop unchanged.
        template.AddTabs("Tabs", "A", "B").Pages = [template.AddElement("A").Object, template.AddElement("B").Object];
        var shop = template.Object.Copy(_screen.Object);
        var tabs = shop.FindBelow<TabStrip>()!;
        var chosen = new List<int>();
        tabs.OnChosen.Add(chosen.Add);
        _stage.Step();

        _stage.Press(tabs.Tabs[1]);
        // The second press chooses the tab that is already open, so the list of choices must stay
        // at one entry.
        _stage.Press(tabs.Tabs[1]);

        Assert.Equal([1], chosen);
        Assert.Equal((false, true), (shop.FindChild("A")!.IsActive, shop.FindChild("B")!.IsActive));
    }

    [Fact]
    public void A_long_list_builds_only_the_cards_in_view_and_they_can_be_pressed()
    {
        var pressed = -1;
        var list = _screen.AddRowList("List", parent => parent.AddListCard("Row", Icons.Coin, "").Pressable());
        // The callback ties a row to its index when it is filled, which is how the press below
        // reports 3.
        list.Show(500, (row, index) => row.Require<Button>().OnClick.Add(() => pressed = index));
        _stage.Step(2);

        _stage.Press(list.RowAt(3)!);

        Assert.Equal(3, pressed);
        // Of 500 rows no more than 14 may exist as cards; the range leaves room for some beyond
        // the edge of the view.
        Assert.InRange(list.FindAllBelow<ListCard>().Count, 10, 14);
    }

    [Fact]
    public void The_world_is_drawn_in_full_unless_a_backdrop_hides_all_of_it()
    {
        var (page, popup) = (_screen.AddElement("Page").Stretch(), _screen.AddElement("Popup").Stretch());
        page.AddBackdrop(Palette.Navy, Palette.Night);
        popup.AddBackdrop(Palette.Navy, Palette.Night);
        var fade = page.Object.Add<Group>();
        Assert.False(IsWorldSeen());

        popup.Object.SetActive(false);
        Assert.False(IsWorldSeen());
        // At 0.9 the page lets the world shine through, so its backdrop no longer counts as cover,
        // although it still fills the screen.
        fade.Alpha = 0.9f;
        Assert.True(IsWorldSeen());
        fade.Alpha = 1;
        Assert.False(IsWorldSeen());
        // The inset of 100 leaves a strip uncovered, and a strip is enough for the world to be
        // needed in full.
        page.Stretch(0, 100, 0, 0);
        Assert.True(IsWorldSeen());

        bool IsWorldSeen()
        {
            _stage.Step(2);
            // Render scale and shadows must switch together, so one of them can stand for both in
            // the result.
            Assert.Equal(URPUtil.RenderScale == 1, URPUtil.IsRendererFeatureActive<ShadowsFeature>());
            return URPUtil.RenderScale == 1;
        }
    }

    [Fact]
    public void The_gallery_at_rest_makes_no_garbage()
    {
        GalleryShowcase.Build(Scenes.Active);
        var frame = new Frame();
        // These 60 frames let caches and lists grow to their lasting size before the measurement,
        // which therefore asks for no warm-ups of its own.
        Show(frames: 60);

        Assert.Equal(0, Garbage.Of(() => Show(frames: 30), warmUps: 0));
        // An empty frame would make no garbage either, so this proves that something was gathered.
        Assert.True(frame.CanvasQuads.Count > 100);

        void Show(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                _stage.Step();
                frame.Gather(QualityLevel.High);
            }
        }
    }
}
