/*
 * Registers the popup that introduces the web shop, and puts a button on the HUD whose object
 * carries the toggler and the component that is given the button itself.
 */
namespace Grimhold.Content;

/// <summary>The link to the web shop, and its introduction.</summary>
public sealed class WebShopContent : IFeatureContent
{
    public void RegisterAssets() => ScreenCatalog.Add<AghanimIntroScreen>(
        UiLayers.Popups, screen => screen.AsIntro("hud_web_shop", Icons.Shop, "web_shop_intro"));

    public void Connect(Scene scene)
    {
        var entry = scene.AddHudButton(HudSlot.WebShop, Icons.Language, ButtonColor.Violet);
        entry.Object.Add<AghanimAbObjectToggler>();
        entry.Object.Add(new AghanimWebShopLinkButton { button = entry.Button });
    }
}
