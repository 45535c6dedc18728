/*
 * Composes controls from images and labels, then hands them the pieces that they move, fill or
 * show. Most go through AddControl, which puts the press feedback on the object before the
 * control; the tab strip instead sits on a plain row and collects ordinary buttons.
 */
namespace Grimhold.Content;

/// <summary>What the player sets: switches, sliders, tabs and typed text.</summary>
public static partial class Widgets
{
    public static Toggle AddSwitch(this SceneComponent parent, string name, bool isOn = false)
    {
        var toggle = parent.AddControl(name, new Toggle { IsOn = isOn }).Sized(180, 110);
        var track = toggle.AddImage("Track", Skin.Groove).Stretch(6, 19, 6, 19);
        // Both scales are height over sprite height: 110 less 19 twice leaves 72 for the track,
        // and 8 off each side leaves 56 for the filling. Other margins need new numbers.
        var filling = track.AddImage("Filling", Skin.Filling, Palette.Green).Stretch(8);
        (track.BorderScale, filling.BorderScale) = (72 / Skin.Groove.Height, 56 / Skin.Filling.Height);

        var knob = toggle.AddIcon("Knob", Skin.Knob, 88);
        toggle.Object.Add(new SwitchSlide { Toggle = toggle, Filling = filling, Knob = knob.Rect });
        return toggle;
    }

    public static Slider AddSlider(this SceneComponent parent, string name, float value = 1)
    {
        const float knob = 80;

        var slider = parent.AddControl(name, new Slider()).Sized(600, 110);
        // Half a knob is cut from each end, so the knob's centre travels 520 of the 600 units and
        // its rim stays inside the slider.
        var way = slider.Rect.AddElement("Way").Stretch(knob / 2, 0, knob / 2, 0);
        var bar = way.AddBar("Bar", Palette.Sky, height: 40);
        // 35 twice from 110 leaves the 40 for which AddBar scaled the rims.
        bar.Stretch(0, 35, 0, 35);

        slider.Fill = bar.Filling;
        slider.Handle = way.AddIcon("Knob", Skin.Knob, knob).On(Anchor.Left).Rect;
        slider.Value = value;
        return slider;
    }

    /// <summary>A row of tabs of which one is chosen. Give it pages, or listen to it.</summary>
    public static TabStrip AddTabs(this SceneComponent parent, string name, params string[] titles)
    {
        var row = parent.AddRow(name, spacing: 0).Sized(840, 124);
        (row.FillsAlong, row.FillsAcross) = (true, true);
        var strip = row.Object.Add(new TabStrip());

        foreach (var title in titles)
        {
            // The count is read before the tab is added, so names start at Tab 0 and equal titles
            // still get different names.
            var tab = row.AddButton($"Tab {strip.Tabs.Count}", title);
            tab.Label.Style = TextStyles.Amount;
            strip.Tabs.Add(tab);
        }

        return strip;
    }

    public static TextField AddTextField(this SceneComponent parent, string name, string placeholder)
    {
        // The style is copied here, so the shared Note keeps its full colour.
        var faint = TextStyles.Note with { Color = TextStyles.Note.Color.Faded(0.55f) };
        var field = parent.AddControl(name, new TextField()).Sized(700, 110);

        field.AddImage("Hollow", Skin.Slot).Stretch();
        field.Placeholder = field.AddLabel("Placeholder", placeholder, faint, Anchor.Left).Stretch(40, 8, 32, 8).Object;
        field.Label = field.AddLabel("Text", "", TextStyles.Heading, Anchor.Left).Stretch(32, 8, 32, 8);
        return field;
    }
}
