namespace Grimhold.Economy;

public sealed class CurrencyRewardable(CurrencyType currencyType) : Rewardable
{
    public CurrencyType CurrencyType => currencyType;

    public override RewardIdentifier RewardIdentifier => RewardIdentifier.Of(CurrencyType);

    public override bool ShowRewardCard => true;
}

/// <summary>Its amount has no "x" in front.</summary>
public sealed class LootRewardable(LootType lootType) : Rewardable
{
    public LootType LootType => lootType;

    public override RewardIdentifier RewardIdentifier => RewardIdentifier.Of(LootType);

    public override bool ShowRewardCard => true;

    public override string GetRewardCardAmountText(RewardData rewardData) =>
        Extensions.ReturnWithUnit(rewardData.Amount);
}

/// <summary>No icons fly: the box opens a screen of its own.</summary>
public sealed class LootBoxRewardable(string identifier) : Rewardable
{
    public string Identifier => identifier;

    public string IdentifierString => $"LootBox_{Identifier}";

    /// <summary>The template of the box on its opening screen.</summary>
    public LootBoxView? LootBoxView { get; set; }

    public override RewardIdentifier RewardIdentifier => new(RewardType.LootBox, Identifier);

    public override bool ShowDoober => false;

    public override bool ShowRewardCard => true;
}

/// <summary>Shows neither card nor icons. The one that is not limited also stands for VIP.</summary>
public sealed class NoAdsRewardable(bool isLimitedTime) : Rewardable
{
    public bool IsLimitedTime => isLimitedTime;

    public override RewardIdentifier RewardIdentifier => new(RewardType.NoAds, IsLimitedTime.ToString());

    public override bool ShowDoober => false;

    public override string GetRewardCardAmountText(RewardData rewardData) =>
        IsLimitedTime ? LocaHelper.GetText("reward_days", rewardData.Amount)
        : rewardData is NoAdsReward { IsVip: true } ? LocaHelper.GetText("reward_vip")
        : "";
}

public sealed class WeaponRewardable(WeaponType weaponType) : Rewardable
{
    public WeaponType WeaponType => weaponType;

    public override RewardIdentifier RewardIdentifier => new(RewardType.Weapon, WeaponType.ToString());

    public override bool ShowRewardCard => true;

    public override string GetRewardCardLocalizedName(RewardData rewardData) => WeaponNames.Title(WeaponType);

    public override string GetRewardCardAmountText(RewardData rewardData) => LocaHelper.GetText("general_new");
}

public sealed class SkinRewardable(string identifier) : Rewardable
{
    public string Identifier => identifier;

    public override RewardIdentifier RewardIdentifier => new(RewardType.Skin, Identifier);

    public override bool ShowRewardCard => true;

    public override string GetRewardCardAmountText(RewardData rewardData) =>
        rewardData is SkinReward reward && ShopSkinsController.instance is { } skins
        && skins.GetShopSkinByKey(reward.SkinKey) is { } skin
        && skins.GetShopSKinDataByType(skin.shopSkinBonusType) is { } kind
            ? $"+{skin.bonusValue.Percent()} {kind.GetLocalizedBonusTitle(isShort: true)}"
            : "";
}

public sealed class HatRewardable(int identifier) : Rewardable
{
    public int Identifier => identifier;

    public override RewardIdentifier RewardIdentifier => new(RewardType.Hat, Identifier.ToString());

    public override bool ShowRewardCard => true;

    /// <summary>With the upgrade system it is the hats' lining that adds health, not a hat that was given.</summary>
    public override string GetRewardCardAmountText(RewardData rewardData) =>
        HeroStats.UsesUpgrades ? LocaHelper.GetText("general_new")
        : rewardData is HatReward reward && HatsController.instance?.GetDataByID(reward.RewardHatId) is { } hat
            ? $"+{hat.GetPlusHpValue()}HP"
            : "";
}

/// <summary>
/// A card, flying icons and "x5", for the kinds that need nothing more: lives, drinks, perks and draws.
/// </summary>
public sealed class PlainRewardable(RewardIdentifier identifier) : Rewardable
{
    public override RewardIdentifier RewardIdentifier => identifier;

    public override bool ShowRewardCard => true;
}
