/*
 * Chooses the icon for a piece of loot or an upgrade, and holds the store and the canvas size that
 * the other icon painters build on. Loot with a picture of its own is named in the switch. The
 * rest goes through Family, which finds a painter by the first word of the enum name, and
 * LootColors supplies the colour. Loot and weapon sprites are made on first request and kept in
 * Made, while upgrades only point to existing pictures.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Grimhold.Content.Art;

/// <summary>All icons, each on a field of 100 x 100. The files group them by what they stand for.</summary>
public static partial class Icons
{
    /// <summary>
    /// One store serves several enums. Boxed enum values are equal only if their type matches too,
    /// so a loot and a weapon with the same number don't collide.
    /// </summary>
    private static readonly ConcurrentDictionary<Enum, Sprite> Made = [];

    /// <summary>
    /// Named arms win over the family: Key_1 has its fixed picture, while Key_L11 becomes a KeyOf
    /// in red. TubeBig_1 needs its arm, because Family knows "Tube" but not "TubeBig" and would
    /// throw.
    /// </summary>
    public static Sprite Of(LootType loot) => Cached(loot, () => loot switch
    {
        LootType.Coin_1 => Coin,
        LootType.Gem_1 => Gem,
        LootType.Key_1 => Key,
        LootType.HelperMedal_1 => Medal,
        LootType.Skull_1 => Skull,
        LootType.Fire_Source_1 => Flame,
        LootType.Fire_Source_2 => Icon(canvas => canvas.DrawFlame(Palette.Sky, 0xD8F8FF)),
        LootType.Plank_1 => Plank(),
        LootType.Screw_1 => Nut(),
        LootType.Saw_1 => Saw(),
        LootType.Hammer_1 => Hammer(),
        LootType.Chisel_1 => Chisel(),
        LootType.Crowbar_1 => Crowbar(),
        LootType.Kanistr_1 => Canister(),
        LootType.SafetyRing_1 => LifeRing(),
        LootType.Oxygen_1 => AirTank(),
        LootType.PortalPart_1 => PortalPart(),
        LootType.Brain_1 => Brain(),
        LootType.BrainOrb => BrainOrb(),
        LootType.GearRandomShard => Blueprint(),
        LootType.BaseComponent1 => Banknotes(),
        LootType.BaseComponent3 => Chip(),
        LootType.BossAttackToken => Token(Palette.Red, Skull.Paint),
        LootType.MProtector_Loot_1 => Token(Palette.Mint, Shield.Paint),
        LootType.TubeBig_1 => Pipe(LootColors.Of(loot), width: 36),
        _ => Family(loot)(LootColors.Of(loot)),
    });

    /// <summary>
    /// The helper powers are matched as a range of numbers, so whatever lies between the first and
    /// the fourth counts as one. An unlisted stat gets the general upgrade picture and no
    /// exception.
    /// </summary>
    public static Sprite Of(NewUpgradeEnum stat) => stat switch
    {
        NewUpgradeEnum.Damage => Blast,
        NewUpgradeEnum.Spread => Bullets,
        NewUpgradeEnum.Radius => Target,
        NewUpgradeEnum.Health => Heart,
        NewUpgradeEnum.Regen => Regeneration,
        NewUpgradeEnum.Armor => Shield,
        NewUpgradeEnum.Resources => Magnet,
        NewUpgradeEnum.Speed => Boot,
        NewUpgradeEnum.HelperTime or NewUpgradeEnum.FeverDuration => Clock,
        NewUpgradeEnum.FeverPower => Flame,
        NewUpgradeEnum.Building_Bench => Cogwheel,
        NewUpgradeEnum.Building_Hats => Hat,
        NewUpgradeEnum.Building_Helpers => Helper,
        >= NewUpgradeEnum.Helper1Power and <= NewUpgradeEnum.Helper4Power => Helper,
        NewUpgradeEnum.Farm1Capacity or NewUpgradeEnum.Farm2Capacity or NewUpgradeEnum.Farm3Capacity => Backpack,
        NewUpgradeEnum.Farm1Income or NewUpgradeEnum.Farm2Income or NewUpgradeEnum.Farm3Income => Clock,
        _ => Upgrade,
    };

    /// <summary>Kinds that differ in colour alone begin with the same word.</summary>
    private static Func<Color, Sprite> Family(LootType loot) => loot.ToString().Split('_')[0] switch
    {
        "Brick" => Brick,
        "Tube" => color => Pipe(color),
        "Izo" => Tape,
        "Bomb" => Bomb,
        "Battery" => Battery,
        "Wrench" or "WrenchRed" or "WrenchGreen" or "WrenchYellow" => Wrench,
        "Key" or "GearSilverKey" or "GearGoldKey" => KeyOf,
        "OxyCrystal" or "BaseComponent2" or "Boss" => Crystal,
        "Tesseract" => Cube,
        "AccessCard" => Card,
        "SkipIt" => Ticket,
        _ => throw new ArgumentOutOfRangeException(nameof(loot), loot, "This loot has no icon."),
    };

    /// <summary>
    /// Threads that ask at the same moment may both run make, but one sprite is stored and both
    /// receive it. If make throws, nothing is stored.
    /// </summary>
    private static Sprite Cached(Enum kind, Func<Sprite> make) =>
        Made.GetOrAdd(kind, static (_, make) => make(), make);

    private static Sprite Icon(Action<SKCanvas> paint) => new(100, 100, paint);
}
