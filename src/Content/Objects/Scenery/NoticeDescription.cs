/*
 * Builds a curtain with a sheet of text, hidden until the pad is entered. Showing and hiding the
 * curtain drives the rest: PauseOnEnable sits on it, and so does the button whose press hides it
 * again.
 */
namespace Grimhold.Content;

/// <summary>A pad that shows a text, on a sheet as tall as that needs. The game stands still until a press.</summary>
public sealed class NoticeDescription : ObjectDescription
{
    /// <summary>The key of the text.</summary>
    public string Text = "";

    public override void Build(ObjectSite site)
    {
        site.Expect(Localization.KeyExist(Text), $"a known text key, not \"{Text}\"");

        var curtain = site.World.AddChild($"Notice of {site.Key}").Add(new Canvas { Order = CanvasOrders.Main + 1 })
            .AddCurtain().Hidden();
        curtain.Object.Add(new PauseOnEnable());
        curtain.Object.Add(new Button()).OnClick.Wire(curtain.Object, it => it.SetActive(false));
        curtain.Object.Add<EscapeAnswer>();

        var sheet = curtain.AddPanel("Sheet");
        sheet.Object.Add(new Column { Spacing = Widgets.Gap, Padding = 90, FillsAcross = true });
        // The width stays as laid out and the height follows the content. The paragraph does the
        // same, so a longer text makes the sheet taller.
        sheet.Object.Add(new FitSize { FitsWidth = false });
        sheet.Object.Add(new LayoutRebuilderOnStart());
        sheet.Object.Add(new LayoutGroupUpdater());
        sheet.AddParagraph("Text", Text).Object.Add(new FitSize { FitsWidth = false });

        var hint = sheet.AddLabel("Hint", "mission_continue", TextStyles.Heading).Object;
        // The hint has to keep pulsing while the game stands still, hence the unscaled time.
        hint.Add(new SinFader
        {
            _canvasGroup = hint.Add(new Group()),
            startAlpha = 0.7f,
            speed = 4,
            unscaledTime = true,
            isActive = true,
        });

        site.Root.AddPad(Vector3.Zero, side: 2, Icons.Warning, Palette.Gold)
            .onEnter.Wire(curtain.Object, it => it.SetActive(true));
    }
}
