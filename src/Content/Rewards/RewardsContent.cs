/*
 * Hands over builders as method references, calling none of them itself: reward catalogue, unit
 * art, shard cards and resource pack table. The reward cards and flying icons become screens on
 * separate layers.
 */
using HelperSystems.DooberSystem;

namespace Grimhold.Content;

/// <summary>Reward cards and the icons that fly to their counters.</summary>
public sealed class RewardsContent : IFeatureContent
{
    public void RegisterAssets()
    {
        Assets.Register(RewardCatalogue.Build);
        Assets.Register(RewardCatalogue.BuildUnitArt);
        Assets.Register(RewardCards.BuildShardCards);
        Assets.Register(ResourcePackTable.Read);
        ScreenCatalog.Add<RewardCardsView>(UiLayers.Popups, RewardScreens.BuildCards);
        ScreenCatalog.Add<DooberScreen>(UiLayers.FlyingIcons, RewardScreens.BuildDoobers);
    }
}
