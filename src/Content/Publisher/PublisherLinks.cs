/*
 * Adds a community button and a cross-promotion canvas to a scene, each only if its address is not
 * blank. AddTo decides this once, when it is called. MoreGames builds the canvas template, and its
 * button reads the address again at each press.
 */
using UI.Discord;
using UI.Menu;

namespace Grimhold.Content;

/// <summary>The buttons for the addresses of <see cref="PublisherLinksConfig"/>. The shipped game names none.</summary>
internal static class PublisherLinks
{
    private static PublisherLinksConfig Links => ConfigManager.Instance.Get<PublisherLinksConfig>();

    public static void AddTo(Scene scene)
    {
        if (!string.IsNullOrWhiteSpace(Links.CommunityUrl))
        {
            var entry = scene.AddHudButton(HudSlot.Community, Icons.Heart, ButtonColor.Blue);
            entry.Object.Add(new OpenDiscord { discordUrl = Links.CommunityUrl, discordButton = entry.Button });
        }

        // The story mode counts at the moment of the call; a later change of mode neither adds nor
        // removes the canvas.
        if (!string.IsNullOrWhiteSpace(Links.MoreGamesUrl) && GameModeController.isInStoryMode)
            scene.Add("CrossPromo").Add(new ZKCanvasCrossPromo { CrossPromoCanvasPrefabMenuV2 = MoreGames() });
    }

    private static SceneObject MoreGames()
    {
        var template = SceneObject.Template("MoreGames");
        // The bottom edge lies one HudLayout.Edge above the banner's height.
        var button = template.AddCanvas("Canvas", CanvasOrders.Main)
            .AddButton("More games", "hud_more_games", ButtonColor.Violet).Sized(270, 104)
            .At(Anchor.BottomLeft, HudLayout.Edge, HouseAdViews.BannerHeight + HudLayout.Edge);
        button.Label.Style = TextStyles.Amount with { Size = 30 };
        button.Object.Add<HideAtUpgradeStationsUI>();
        button.OnClick.Wire(button, _ => App.OpenUrl(Links.MoreGamesUrl));
        return template;
    }
}
