/*
 * Builds the debug panel and the code entry, and offers the small row controls that the cheat menu
 * uses too. Each Build method creates a popup on the given canvas and stores the parts in the
 * panel or entry, which supplies the behaviour. The sizes here are shared, so a wider step button
 * also changes how the cheat lines add up.
 */
using Grimhold.Debug;

namespace Grimhold.Content;

/// <summary>The looks of the debug panel and of the question for its code.</summary>
internal static class ConsoleWindows
{
    private const float RowHeight = 112;
    private const float StepSize = 80;

    public static void BuildPanel(DebugPanel panel, Rect canvas)
    {
        var popup = canvas.AddPopup("Console", 1720);
        popup.Close.OnClick.Wire(panel, p => p.Close());

        // Both lists take the same area, 130 units below the top to leave room for the tabs. The
        // log therefore starts hidden.
        var options = popup.Body.AddList("Options").Stretch(0, 130, 0, 0);
        var log = popup.Body.AddList("Log").Stretch(0, 130, 0, 0).Hidden();
        // Pages go by position, so the lists must stand in the same order as the tab names.
        popup.Body.AddTabs("Tabs", "Options", "Log").At(Anchor.Top).Pages = [options.Object, log.Object];
        (panel.OptionList, panel.LogList) = (options.Content.Object, log.Content.Object);

        // The samples for categories, rows and lines hang under a template object of their own and
        // not in the popup, so they are not entries of either list.
        var parts = SceneObject.Template("Parts").Rect;
        var category = parts.AddButton("Category", "", ButtonColor.Blue).Sized(800, RowHeight);
        category.Label.Style = TextStyles.Amount;
        panel.CategoryTemplate = category;
        panel.RowTemplate = AddOptionRow(parts);
        panel.LineTemplate = parts.AddParagraph("Line", "", Anchor.Left).Sized(800, 72);
        (panel.LineTemplate.Size, panel.ErrorColor) = (26, Palette.Red);
    }

    public static void BuildPinEntry(PinEntry entry, Rect canvas)
    {
        var popup = canvas.AddPopup("Entry code", 380);
        popup.Close.OnClick.Wire(entry, e => e.Close());

        // The hint spells out the number of digits, while the limit comes from PinEntry. Change
        // the two together.
        entry.Field = popup.Body.AddTextField("Code", "Four digits");
        (entry.Field.DigitsOnly, entry.Field.CharacterLimit) = (true, PinEntry.Digits);
        entry.Field.OnValueChanged.Wire(entry, (e, code) => e.OnTyped(code));
    }

    /// <summary>A text field small enough for a row.</summary>
    public static TextField AddRowField(this SceneComponent parent, string name, float width)
    {
        var field = parent.AddTextField(name, "").Sized(width, 88);
        field.Label.Stretch(20, 8, 20, 8).Size = 32;
        (field.Label.MinSize, field.DisabledTint) = (14, 0xE4E0F0);
        return field;
    }

    /// <summary>
    /// Only the sign of the direction counts, and it picks just the name and the arrow: -1 points
    /// left, 0 or more points right. The caller wires the step itself.
    /// </summary>
    public static IconButton AddStepButton(this SceneComponent parent, int direction) =>
        parent.AddIconButton(direction < 0 ? "Less" : "More", direction < 0 ? Icons.ArrowLeft : Icons.ArrowRight)
            .Sized(StepSize, StepSize + 4);

    public static TextButton AddRowButton(
        this SceneComponent parent, string text, float width, ButtonColor color = ButtonColor.Green)
    {
        var button = parent.AddButton(text, text, color).Sized(width, 96);
        button.Label.Stretch(12, 8, 12, 22).Style = TextStyles.Amount with { Size = 34 };
        return button;
    }

    private static OptionRow AddOptionRow(Rect parent)
    {
        var card = parent.AddCard("Option").Sized(800, RowHeight + 12);
        // The strip is 800 - 340 - 18 = 442 units wide, enough for the stepped field: 80 + 270 +
        // 80 and two gaps of 4 make 438.
        var controls = card.AddRow("Controls", spacing: 4, Anchor.Right).Stretch(340, 0, 18, 6);
        var title = card.AddLabel("Title", "", TextStyles.Heading with { Size = 32 }, Anchor.Left);
        title.MinSize = 16;

        return card.Object.Add(new OptionRow
        {
            Title = title.AlongLeft(330, 24),
            RunButton = controls.AddRowButton("Run", 200),
            Switch = controls.AddSwitch("Switch"),
            Less = controls.AddStepButton(-1),
            Field = controls.AddRowField("Value", 270),
            More = controls.AddStepButton(1),
        });
    }
}
