/*
 * Looks for texts that are missing, show a raw key or do not fit, in each language the game has.
 * The screens are examined as templates and closed menus without being opened, so FaultsOf does by
 * hand what opening would do: it sets the sizes, translates, and reveals hidden parts. TextCheck
 * then judges each label. A separate test feeds FaultsOf single buttons with known faults to show
 * that the check itself works.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>The texts that screens are built with. The tour checks those that the rules fill in.</summary>
public sealed class ScreenTextTests
{
    [Theory]
    [InlineData(Profile.Shipped)]
    [InlineData(Profile.Classic)]
    public void Every_screen_and_menu_has_all_its_texts_in_every_language_and_they_fit(Profile profile)
    {
        using var stage = Enter(profile: profile);
        var menus = Scenes.FindAll<UIMenu>(includeInactive: true).FindAll(menu => !menu.Object.IsActive);
        // Closed menus have to be built first, as their labels do not exist before.
        menus.ForEach(menu => menu.Build());
        var templates = AssetDatabaseUtil.LoadPrefabsAtPath("Screens")
            .Concat(AssetDatabaseUtil.LoadPrefabsAtPath("Sdk"));
        SceneObject[] roots = [.. templates, .. menus.Select(menu => menu.Object)];
        // Guards against passing with hardly anything examined, should the prefabs not be found.
        Assert.True(roots.Length > 20);

        var faults = new List<string>();
        foreach (var language in Localization.LanguageCodes)
        {
            Localization.SetLanguage(language);
            faults.AddRange(roots.SelectMany(FaultsOf));
            faults.AddRange(TextCheck.FaultsBelow(Scenes.Find<CanvasMain>()!.Object));
        }

        // The same fault can turn up in several languages, so the message lists each one once.
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }

    [Fact]
    public void The_privacy_note_links_to_the_policy_in_the_language_chosen_last()
    {
        using var stage = Enter();
        Assert.Contains(">Read the privacy policy<", Link());
        Localization.SetLanguage("DE");
        Assert.Contains(">Datenschutzerklärung lesen<", Link());

        // Opens the window anew on each call, so that its text is made in the language set just
        // before.
        static string Link() =>
            SdkWindow.Open<PrivacyWindow>().FindBelow<HyperLinkOpener>()!.Require<Label>().Text;
    }

    /// <summary>
    /// A lone key is translated, a mistyped one is reported as unknown, and a key in the middle of
    /// other text counts as shown raw. The last case repeats the valid text at 90 instead of 420,
    /// too narrow for it.
    /// </summary>
    [Theory]
    [InlineData("shop_buy", 420, null)]
    [InlineData("shop_byu", 420, "there is no text with the key")]
    [InlineData("<sprite name=\"Coin_1\"> 5", 420, null)]
    [InlineData("5 shop_buy", 420, "shows a key")]
    [InlineData("shop_buy", 90, "does not fit")]
    public void The_check_finds_each_kind_of_fault(string text, float width, string? fault)
    {
        using var stage = Launch();
        var screen = SceneObject.Template("Screen");
        screen.Rect.AddButton("Buy", text).Sized(width, 150);

        if (fault is null) Assert.Empty(FaultsOf(screen));
        else Assert.Contains(fault, Assert.Single(FaultsOf(screen)));
    }

    /// <summary>Lays out a tree that runs no hooks, once for each text, with that text and its parents shown.</summary>
    private static List<string> FaultsOf(SceneObject root)
    {
        foreach (var canvas in root.FindAllBelow<Canvas>(includeInactive: true).Where(IsOutermost))
            canvas.Rect.Sized(1080, 1920);
        // A screen may have no canvas of its own, so it gets the full size directly.
        if (root.Get<UIScreenBase>() is not null) root.Rect.Sized(1080, 1920);
        // No hook does this here; without it the labels would keep the text of the previous
        // language.
        foreach (var translator in root.FindAllBelow<Translator>(includeInactive: true)) translator.Translate();

        var faults = new List<string>();
        foreach (var label in root.FindAllBelow<Label>(includeInactive: true))
        {
            // An empty label without a translator has nothing to check yet, whereas an empty one
            // with a translator is still examined.
            if (label.Text == "" && label.Get<Translator>() is null) continue;

            var hidden = new List<SceneObject>();
            // Climbs from the label towards the root, which is left out, and notes the parts that
            // are switched off themselves.
            for (var part = label.Object; part != root; part = part.Parent!)
            {
                if (!part.IsActiveSelf) hidden.Add(part);
            }

            hidden.ForEach(part => part.SetActive(true));
            // Sizes are only right after a new layout, since the revealed parts took no space
            // before.
            root.Rect.RebuildNow();
            if (TextCheck.FaultOf(label) is { } fault) faults.Add(fault);
            // Hides the same parts again, so the next label is laid out without them.
            hidden.ForEach(part => part.SetActive(false));
        }

        return faults;

        // Nested canvases take their size from the layout around them; only one without a Rect
        // above it needs the screen's size.
        static bool IsOutermost(Canvas canvas) =>
            canvas.Object.Parent?.FindAbove<Rect>(includeInactive: true) is null;
    }
}
