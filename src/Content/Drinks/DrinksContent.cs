/*
 * Plugs the drinks into the game. RegisterAssets pairs each screen with its builder, and Connect
 * adds the bar and the hero's auras to a scene, which must already hold a PlayerController.
 */
namespace Grimhold.Content;

/// <summary>The drinks: their machine and its screens, their bar, and what they look like on the hero.</summary>
public sealed class DrinksContent : IFeatureContent
{
    public ObjectKind[] ObjectKinds => [ObjectKind.Of<DrinksMachineDescription>("drinks")];

    public void RegisterAssets()
    {
        ScreenCatalog.AddToWorld<PowerUpDrinksIntroPanel>(DrinkScreens.BuildIntro, pauses: false);
        ScreenCatalog.AddToWorld<PowerUpDrinksBuyPanel>(DrinkScreens.BuildOffer, pauses: false);
        ScreenCatalog.Add<PowerUpDrinksSelectAnimationPanel>(UiLayers.Panels, DrinkScreens.BuildBarIntro)
            .DestroyOnClose = true;
    }

    public void Connect(Scene scene)
    {
        DrinksBar.AddTo(scene);

        var hero = scene.Find<PlayerController>()!.Object;
        hero.Add(new PowerUpDrinksVisualHandler { _visuals = [.. Enum.GetValues<PowerUpDrinkType>().Select(AddAura)] });

        SceneObject AddAura(PowerUpDrinkType drink)
        {
            var aura = hero.AddEffect(drink.ToString(), Effects.AuraOf(drink)).Running().Object;
            // The auras are attached up front, one for each enum value in its order, and wait
            // inactive.
            aura.SetActive(false);
            return aura;
        }
    }

    /// <summary>
    /// Fire has no line and takes the default, as would a new drink. Cards, rings and the machine's
    /// cans share these colours.
    /// </summary>
    internal static Color ColorOf(PowerUpDrinkType drink) => drink switch
    {
        PowerUpDrinkType.Adrenaline => Palette.Green,
        PowerUpDrinkType.Magneto => Palette.Sky,
        _ => Palette.Orange,
    };
}
