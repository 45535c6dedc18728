/*
 * Hands each reward to the save container, scene controller or service that keeps its kind.
 * SaveReward is the way in: it records a non-consumable first, then picks a case by the runtime
 * type of the reward. Skins and weapons go through helpers that use the scene's controller when
 * there is one, and otherwise write to the saved progress themselves. HasSkin and HasHat only look
 * things up, and SaveReward does not call them.
 */
using Game.Meta.Shards;
using Gameplay.Core.Data.Skins;
using Gameplay.LimitedLivesSystem.Data.Save;

namespace Grimhold.Economy;

/// <summary>Puts a final reward into the store that owns its kind. A feature's store joins the rewards here.</summary>
internal sealed class RewardStores(DataManager data, PremiumState premium, RewardPresenter? presenter)
{
    /// <summary>Outside the core scene there is no catalogue to ask, and every key is accepted.</summary>
    public static bool HasSkin(string key) => ShopSkinsController.instance is { } skins
        ? skins.GetShopSkinByKey(key) is not null
        : !string.IsNullOrWhiteSpace(key);

    /// <summary>Like <see cref="HasSkin"/>, for a hat's id.</summary>
    public static bool HasHat(int id)
    {
        // Without a controller the id can't be checked and passes, so the error below is logged
        // only when a loaded controller lacks the id.
        if (HatsController.instance is not { } hats || hats.GetDataByID(id) is not null) return true;

        Log.Error($"Weapon type {id} is not initialized on HatsController! "
            + "Please create it's data and UI elements on the scene.");
        return false;
    }

    public void SaveReward(RewardData rewardData, AnalyticsPlacement placement)
    {
        // This comes on top of the switch, not instead of it: a non-consumable is recorded as a
        // purchase and still goes to the store of its kind.
        if (rewardData.ProductType == PurchaseProductType.NonConsumable)
            data.Get<PurchaseData>().AddNonConsumable(rewardData);

        switch (rewardData)
        {
            case CurrencyReward currency:
                data.Get<CurrencyData>().Add(currency.CurrencyType, currency.Amount, placement);
                break;
            case LootReward loot:
                data.Get<LootDataContainer>().AddLoot(loot.LootType, loot.Amount, placement);
                break;
            case DynamicLootReward pack:
                // The resolved reward takes the whole path again, so its own product type is
                // checked too.
                if (pack.TryGetLootReward(out var resolved)) SaveReward(resolved, placement);
                else Log.Error("Couldn't save dynamic loot reward!");
                break;
            case ShardReward shard:
                data.Get<ShardsData>().Add(shard.ShardId, shard.Amount, placement);
                break;
            case NoAdsReward noAds:
                premium.Grant(noAds);
                break;
            case LootBoxReward box:
                // The opening is not awaited, so this method can return before the box has
                // finished opening.
                presenter?.OpenLootBox(box, placement).Forget();
                break;
            case WeaponReward weapon:
                SaveWeapon(weapon.WeaponType);
                break;
            case RogueliteBuffReward perk:
                data.Get<RogueliteData>().IncreaseBuffLevel(perk.RogueliteBuffType, perk.Amount);
                break;
            case SkinReward skin:
                SaveSkin(skin);
                break;
            case HatReward hat:
                RewardHatController.EnableRewardHat(hat.RewardHatId, placement);
                break;
            case PlayerLifeReward lives:
                // The lives go to whichever game mode is current at the moment of saving.
                data.Get<LimitedLivesSystemDataContainer>()
                    .AddLife(GameModeController.currentGameMode, (uint)lives.Amount, placement);
                break;
            case PowerUpDrinkReward drink:
                // Always exactly one, so tables give drinks with an amount of 1.
                PowerUpsHelper.AddSupply(drink.PowerUpDrink, placement);
                break;
            case RandomReward:
                Log.Error($"Trying to save {nameof(RandomReward)}, this should not be possible");
                break;
            default:
                ZentarKit.LogException(new ArgumentOutOfRangeException(nameof(rewardData)));
                Log.Error($"Reward type : {nameof(rewardData)} could not be saved");
                break;
        }
    }

    private void SaveSkin(SkinReward skin)
    {
        // Without the controller only the unlock is stored; with it, the skin is also selected.
        if (ShopSkinsController.instance is not { } skins) data.Get<SkinProgressData>().SetUnlocked(skin.SkinKey);
        else if (skins.GetShopSkinByKey(skin.SkinKey) is { } found) skins.PurchaseSkin(found, select: true);
    }

    private void SaveWeapon(WeaponType weapon)
    {
        var progress = data.Get<CoreWeaponProgressData>();
        if (WeaponsController.instance is { } weapons)
        {
            // This branch does not check for an unlocked weapon first, unlike the one below, where
            // the check keeps a saved level from being overwritten.
            weapons.OnWeaponPurchased(weapon, GetWeaponLevel(weapon));
        }
        else if (!progress.IsWeaponUnlocked(weapon))
        {
            // The level is at least 1, so the cast to uint can't wrap.
            progress.SetWeaponLevel(weapon, (uint)GetWeaponLevel(weapon));
            data.SaveNextFrame();
        }
    }

    /// <summary>One below the highest level that the current world sells, so that an upgrade is left to buy.</summary>
    private static int GetWeaponLevel(WeaponType weapon)
    {
        if (WorldsController.instance is not { } worlds || LevelController.instance is not { } levels) return 1;

        var settings = worlds.GetWorld(levels.worldNum - 1)?.Get<WorldGlobalSettings>();
        // A cap of 5 gives level 4. Caps of 1 and 2 both give 1, as does a missing world, which
        // counts as a cap of 0.
        return Math.Max(1, (settings?.worldUpgradesLimitsSettings.CapOf(weapon) ?? 0) - 1);
    }
}
