/*
 * Finds the colour of a piece of loot from its enum name. Bricks, tubes and tapes come in numbered
 * tiers, which index a table each; other loot is looked up by value in OfSingle. Renaming an enum
 * member can therefore change its colour or make the lookup fail.
 */
namespace Grimhold.Content.Art;

/// <summary>The colour by which a kind of loot is known, on its icon and on the floor alike.</summary>
public static class LootColors
{
    /// <summary>
    /// Ordered by tier, counted from 1: Brick_3 takes the entry at index 2, 0x8FD8F5. Ten entries
    /// serve tiers 1 to 10, and a tier outside them throws.
    /// </summary>
    private static readonly Color[] Bricks =
        [0xE8643F, 0xE8B964, 0x8FD8F5, 0x6FBF5A, 0x9A6BF0, 0x8E96B8, 0xFF8FB8, 0x2FB3A6, 0xF4EEE2, 0xB8323F];

    private static readonly Color[] Tubes =
        [0xA9B8D4, 0xE08A4A, 0x3FA3F2, 0xFFC233, 0x58D3BF, 0xF1544F, 0x6FBF5A, 0xFF8FB8, 0x9A6BF0, 0x6B76A8];

    private static readonly Color[] Tapes =
        [0x3F7BF2, 0x55C93F, 0xFF8A34, 0xF1544F, 0xF4EEE2, 0xFFC233, 0x58D3BF, 0x9A6BF0, 0xFF8FB8, 0x8FD8F5];

    /// <summary>
    /// A pattern fits only a name of exactly two parts whose first word is the same, so TubeBig_1
    /// goes on to OfSingle. A tier that isn't a number makes int.Parse throw.
    /// </summary>
    public static Color Of(LootType loot) => loot.ToString().Split('_') switch
    {
        ["Brick", var tier] => Bricks[int.Parse(tier) - 1],
        ["Tube", var tier] => Tubes[int.Parse(tier) - 1],
        ["Izo", var tier] => Tapes[int.Parse(tier) - 1],
        _ => OfSingle(loot),
    };

    /// <summary>
    /// Loot without an arm turns out steel, with no error to point it out.
    /// </summary>
    private static Color OfSingle(LootType loot) => loot switch
    {
        LootType.Coin_1 or LootType.HelperMedal_1 or LootType.GearGoldKey or LootType.WrenchYellow_1 => Palette.Gold,
        LootType.Gem_1 or LootType.Brain_1 => 0xF0529C,
        LootType.Key_1 or LootType.OxyCrystal_1 => 0x3EC6E8,
        LootType.Bomb_1 => 0x5A5F96,
        LootType.Plank_1 => Palette.Wood,
        LootType.Skull_1 => Palette.Cream,
        LootType.TubeBig_1 or LootType.BaseComponent3 or LootType.MProtector_Loot_1 => Palette.Teal,
        LootType.Battery_1 or LootType.WrenchGreen_1 or LootType.SkipIt_Helper_1 or LootType.BaseComponent1
            or LootType.Boss_11_Reward_1 => Palette.Green,
        LootType.Bomb_2 or LootType.WrenchRed_1 or LootType.Kanistr_1 or LootType.Crowbar_1 or LootType.SafetyRing_1
            or LootType.BossAttackToken or LootType.Key_L11 or LootType.Boss_11_Reward_3 => Palette.Red,
        LootType.Battery_2 or LootType.SkipIt_Chest_1 or LootType.Fire_Source_1 or LootType.Chisel_1
            or LootType.Boss_11_Reward_2 => Palette.Orange,
        LootType.AccessCard_1 or LootType.SkipIt_Pallet_1 or LootType.Oxygen_1 or LootType.Fire_Source_2
            or LootType.GearRandomShard or LootType.Tesseract_1 => Palette.Sky,
        LootType.PortalPart_1 or LootType.BrainOrb or LootType.BaseComponent2 => Palette.Violet,
        _ => Palette.Steel,
    };
}
