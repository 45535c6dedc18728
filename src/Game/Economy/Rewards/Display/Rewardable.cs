namespace Grimhold.Economy;

/// <summary>How one rewardable thing looks and is announced.</summary>
public interface IRewardable
{
    RewardsSprites RewardsSprites { get; }

    /// <summary>Takes the place of a shelf's own widget.</summary>
    RewardWidgetView? RewardWidgetOverride { get; }

    /// <summary>Empty for a card without a name.</summary>
    string RewardCardNameLocKey { get; }

    RewardIdentifier RewardIdentifier { get; }

    /// <summary>Whether icons fly to its counter when it is granted.</summary>
    bool ShowDoober { get; }

    bool ShowRewardCard { get; }

    bool IsIdentifiedBy(RewardIdentifier identifier);

    string GetRewardCardLocalizedName(RewardData rewardData);

    string GetRewardCardAmountText(RewardData rewardData);

    RewardCard? GetRewardCard();
}

/// <summary>The pictures of a rewardable thing, and the template of its card.</summary>
public sealed class RewardsSprites(
    Sprite? shopSprite = null, Sprite? sharedSprite = null, Sprite? dooberSprite = null,
    Sprite? rewardCardSprite = null, RewardCard? rewardCardPrefab = null)
{
    /// <summary>For the shop and for reward widgets.</summary>
    public Sprite? ShopSprite = shopSprite;

    /// <summary>For counters, offers and events.</summary>
    public Sprite? SharedSprite = sharedSprite;

    public Sprite? DooberSprite = dooberSprite;
    public Sprite? RewardCardSprite = rewardCardSprite;
    public RewardCard? RewardCardPrefab = rewardCardPrefab;

    /// <summary>Sets all sprites except that of the flying icon.</summary>
    public void SetSprite(Sprite? sprite) => ShopSprite = SharedSprite = RewardCardSprite = sprite;
}

/// <summary>The base of all rewardables: icons fly, no card is shown, and the amount reads "x5".</summary>
public abstract class Rewardable : DataAsset, IRewardable
{
    public RewardsSprites RewardsSprites { get; set; } = new();

    public RewardWidgetView? RewardWidgetOverride { get; init; }

    public string RewardCardNameLocKey { get; private set; } = "";

    public abstract RewardIdentifier RewardIdentifier { get; }

    public virtual bool ShowDoober => true;

    public virtual bool ShowRewardCard => false;

    public void SetLocaKey(string info) => RewardCardNameLocKey = info;

    public bool IsIdentifiedBy(RewardIdentifier identifier) => RewardIdentifier == identifier;

    public virtual string GetRewardCardLocalizedName(RewardData rewardData) => LocaHelper.GetText(RewardCardNameLocKey);

    public virtual string GetRewardCardAmountText(RewardData rewardData) => "x" + rewardData.Amount.ReturnWithUnit();

    public virtual RewardCard? GetRewardCard() => RewardsSprites.RewardCardPrefab;
}
