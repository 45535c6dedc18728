/*
 * Builds the catalogue that gives rewards their picture, name and card. Build runs through
 * Wallets, Things and RunSupplies, adds each entry, and then sets fallbacks that make an entry
 * from an identifier for five reward types. Looking is the common last step of them all and
 * returns the rewardable, so it can end an expression. Things reads the ShardArtItemContainer from
 * Assets, so that must be available when Build runs.
 */
namespace Grimhold.Content;

/// <summary>
/// The picture, name and card of everything that can be rewarded. A feature describes its own things while it registers
/// its assets: <c>RewardableContainer.Shared.Add(new ShardRewardable(id).Looking(icon, name))</c>. Skins, hats, boxes
/// and shards that nobody has described get a general picture and name.
/// </summary>
public static class RewardCatalogue
{
    /// <summary>
    /// The kinds of loot that are given as rewards and so have a name; the others show a picture alone.
    /// </summary>
    private static readonly string[] NamedLoot =
    [
        "Coin", "Gem", "Brick", "Tube", "Izo", "Plank", "Screw", "Kanistr", "Battery", "HelperMedal", "BrainOrb",
        "BaseComponent1", "BaseComponent2", "BaseComponent3", "GearSilverKey", "GearGoldKey", "GearRandomShard",
    ];

    /// <summary>
    /// The Id is both the box's identifier and the end of its text key, as in reward_box_rare, so a
    /// new row needs a matching text. The colour paints the icon and the box's view alike.
    /// </summary>
    private static readonly (string Id, Color Color, CardColor Card)[] Boxes =
    [
        ("basic", Palette.PaleWood, CardColor.Green),
        ("rare", Palette.Sky, CardColor.Blue),
        ("legendary", Palette.Violet, CardColor.Gold),
    ];

    /// <summary>Gives a rewardable one picture for all uses, its name and its card.</summary>
    public static T Looking<T>(this T rewardable, Sprite icon, string nameKey, CardColor card = CardColor.Gold)
        where T : Rewardable
    {
        // The card is the shared template of its colour, so rewardables of one colour are given
        // the same object.
        rewardable.RewardsSprites = new(icon, icon, icon, icon, RewardCards.Template(card));
        rewardable.SetLocaKey(nameKey);
        return rewardable;
    }

    internal static RewardableContainer Build()
    {
        var catalogue = new RewardableContainer();
        // The three lists are iterators: their code, including the lookup in Assets, runs inside
        // this loop and not when they are called.
        foreach (var rewardable in Wallets().Concat(Things()).Concat(RunSupplies())) catalogue.Add(rewardable);

        // Made outside the lambda, so one picture serves all boxes that come from the fallback.
        var crate = Icons.LootBox(Palette.PaleWood);
        catalogue.SetFallback(RewardType.LootBox, id => new LootBoxRewardable(id).Looking(crate, "reward_box"));
        catalogue.SetFallback(RewardType.Shard, id => new ShardRewardable(id).Looking(Icons.Shard, "reward_shards"));
        catalogue.SetFallback(RewardType.Skin, id => new SkinRewardable(id).Looking(Icons.Outfit, "reward_skin"));
        // The identifier of a hat must be a whole number: "7" gives hat 7, and other text makes
        // the parse throw.
        catalogue.SetFallback(RewardType.Hat, id => new HatRewardable(int.Parse(id)).Looking(Icons.Hat, "reward_hat"));
        catalogue.SetFallback(RewardType.Random, id =>
            new PlainRewardable(new(RewardType.Random, id)).Looking(Icons.Surprise, "reward_surprise"));
        return catalogue;
    }

    /// <summary>
    /// One entry for each base unit, in the order of BaseUnits.All. The thumbnail is derived from
    /// the main picture, and Things takes the thumbnail and the name key for the shard rewards.
    /// </summary>
    internal static ShardArtItemContainer BuildUnitArt() => new(Array.ConvertAll(BaseUnits.All, unit => new ShardArtItem
    {
        UnitType = unit.Id,
        ArtMain = Icons.OfUnit(unit.Id),
        ArtThumbnail = Icons.ShardOf(Icons.OfUnit(unit.Id)),
        LocaKey = BaseUnitUtility.GetNameKey(unit.Id),
    }));

    private static IEnumerable<Rewardable> Wallets()
    {
        foreach (var loot in LootUtility.LootTypes)
        {
            // The family is the part before the first underscore. Coin_1 gives Coin, which
            // NamedLoot holds, so its key is reward_loot_Coin; a family missing from that list
            // gets an empty key.
            var family = loot.ToString().Split('_')[0];
            var card = loot == LootType.Gem_1 ? CardColor.Violet : CardColor.Blue;
            yield return new LootRewardable(loot)
                .Looking(Icons.Of(loot), NamedLoot.Contains(family) ? $"reward_loot_{family}" : "", card);
        }

        // None is left out because it stands for no currency; other values get an entry by
        // themselves, but need an icon and a text under reward_ and their name.
        foreach (var currency in Enum.GetValues<CurrencyType>().Except([CurrencyType.None]))
        {
            var card = currency == CurrencyType.KeyBasic ? CardColor.Green : CardColor.Gold;
            yield return new CurrencyRewardable(currency).Looking(Icons.Of(currency), $"reward_{currency}", card);
        }
    }

    private static IEnumerable<Rewardable> Things()
    {
        foreach (var weapon in Enum.GetValues<WeaponType>())
            yield return new WeaponRewardable(weapon).Looking(Icons.Of(weapon), "reward_weapon", CardColor.Violet);

        foreach (var (id, color, card) in Boxes)
        {
            // These boxes carry a view built in their own colour, which the fallback in Build does
            // not set.
            yield return new LootBoxRewardable(id) { LootBoxView = LootBoxTemplate.Build(color) }
                .Looking(Icons.LootBox(color), $"reward_box_{id}", card);
        }

        // No card is named, so shards get Looking's default, Gold, whatever the unit.
        foreach (var unit in Assets.Get<ShardArtItemContainer>().Items)
            yield return new ShardRewardable(unit.UnitType).Looking(unit.ArtThumbnail, unit.LocaKey);

        foreach (var look in HatsContent.Rewardables().Concat(SkinsContent.Rewardables())) yield return look;

        // The limited and the lasting offer are separate rewards, so each needs an entry although
        // they look the same.
        yield return new NoAdsRewardable(isLimitedTime: true).Looking(Icons.NoAds, "reward_no_ads");
        yield return new NoAdsRewardable(isLimitedTime: false).Looking(Icons.NoAds, "reward_no_ads");
    }

    private static IEnumerable<Rewardable> RunSupplies()
    {
        yield return Plain(new PlayerLifeReward(), Icons.Heart, "reward_life");

        // The amount of 1 is only there to construct the reward, as Plain reads nothing but its
        // RewardIdentifier; the same goes for the perks below.
        foreach (var drink in Enum.GetValues<PowerUpDrinkType>())
            yield return Plain(new PowerUpDrinkReward(drink, 1), Icons.Of(drink), $"reward_drink_{drink}");

        foreach (var perk in Enum.GetValues<RogueliteBuffType>())
            yield return Plain(new RogueliteBuffReward(perk, 1), Icons.Of(perk), $"reward_perk_{perk}");

        // Teal is the one card colour outside the rarities, which sets the supplies of a run
        // apart.
        static Rewardable Plain(RewardData reward, Sprite icon, string nameKey) =>
            new PlainRewardable(reward.RewardIdentifier).Looking(icon, nameKey, CardColor.Teal);
    }
}
