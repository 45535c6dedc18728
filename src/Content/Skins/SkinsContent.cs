/*
 * Registers the rows of skins, turns them into the shop's controller, and connects that controller
 * to the hero and the shop. RegisterAssets must run before anything reads Rows, and AddToCoreScene
 * before Connect, which looks up the controller it added.
 */
namespace Grimhold.Content;

/// <summary>The skins: their catalogue, the hero who wears them, and their page of the shop.</summary>
public sealed class SkinsContent : IFeatureContent
{
    private static SkinRow[] Rows => Assets.Get<SkinRow[]>();

    public void RegisterAssets() => Assets.Register(SkinRow.ReadAll);

    public void AddToCoreScene(Scene scene) => scene.Add("Skins").Add(new ShopSkinsController
    {
        shopSkins = [.. Rows.Select(row => row.ToSkin())],
        shopSkinDatas =
        [
            new(ShopSkinBonusType.Damage, "l_damage", "l_damage", Icons.Blast),
            new(ShopSkinBonusType.Speed, "l_speed", "l_speed", Icons.Boot),
            new(ShopSkinBonusType.Resources, "l_resources", "endless_loot_loot", Icons.Magnet),
        ],
    });

    public void Connect(Scene scene)
    {
        // The player is found even while inactive. The exclamation marks here and below only quiet
        // the compiler, so a scene without a player or a skins controller fails at once.
        var body = scene.Find<PlayerController>(includeInactive: true)!.rotateTransform.Object;
        body.Add(new PlayerSkinsController { skinnedMeshRenderer = body.Require<BodyRenderer>() });
        body.Add(new PlayerSkinVisualModifier { summerPartyTexture = HeroSkins.FlowerPrint });

        var skins = scene.Find<ShopSkinsController>()!;
        // The cards get the controller's own list, so both work on the same ShopSkin objects. The
        // notice is a function, so canBuyAny is read anew whenever it is asked.
        scene.AddShopSection(ShopSection.Skins, section => SkinCards.Fill(section, skins.shopSkins));
        scene.SetShopNotice(ShopSubMenu.Skin, () => skins.canBuyAny);
    }

    /// <summary>How the skins look as rewards.</summary>
    internal static IEnumerable<Rewardable> Rewardables() =>
        Rows.Select(row => new SkinRewardable(row.key).Looking(HeroSkins.IconOf(row.key), row.NameKey));
}
