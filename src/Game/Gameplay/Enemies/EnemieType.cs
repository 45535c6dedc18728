/*
 * Gives each kind of enemy one number and one name, and other code leans on both. EnemieData holds
 * the member, and EnemiesController.GetEnemieByType turns it into text to look up the template, so
 * renaming a member changes the key that is sought. Every block opens with a written number and
 * counts up by one, and together they run from 0 to 327 without a gap. No block has room to grow,
 * so a new kind goes after the last member.
 */
namespace Grimhold.Gameplay;

/// <summary>The kinds of enemy. Data holds the numbers and templates are found by the names: only append.</summary>
public enum EnemieType
{
    /// <summary>
    /// Zero is a real kind: an EnemieData whose enemieType was never set reads as
    /// Enemie_L1_Orange_Small.
    /// </summary>
    Enemie_L1_Orange_Small = 0, Enemie_L1_Green_Small, Enemie_L1_Orange_Large, Enemie_L1_Green_Large,
    Enemie_L1_Yellow_Boss,

    /// <summary>
    /// A member added at the end of this block would become 15, the number of
    /// Enemie_L3_Wrench_Boss. C# accepts such a duplicate, but ToString can give only one of the
    /// two names, so one kind would load the other's template.
    /// </summary>
    Enemie_L2_Orange_Small = 5, Enemie_L2_Green_Small, Enemie_L2_Orange_Large, Enemie_L2_Green_Large,
    Enemie_L2_Yellow_Boss, Enemie_L2_Red_Boss, Enemie_L2_Orange_Armnored_Small, Enemie_L2_Green_Armnored_Small,
    Enemie_L2_Orange_Armnored_Large, Enemie_L2_Green_Armnored_Large,

    /// <summary>
    /// Bosses stand at both ends here, at 15 and 28, so position tells nothing about rank. Loot
    /// code reads EnemieData.isBoss instead.
    /// </summary>
    Enemie_L3_Wrench_Boss = 15, Enemie_L3_Orange_Small, Enemie_L3_Green_Small, Enemie_L3_Orange_Large,
    Enemie_L3_Green_Large, Enemie_L3_Blue_Small, Enemie_L3_Blue_Large, Enemie_L3_Orange_Armnored_Small,
    Enemie_L3_Green_Armnored_Small, Enemie_L3_Blue_Armnored_Small, Enemie_L3_Orange_Armnored_Large,
    Enemie_L3_Green_Armnored_Large, Enemie_L3_Blue_Armnored_Large, Enemie_L3_WrenchHelp_Boss,

    /// <summary>
    /// T1 takes 31 to 36 and T2 takes 37 to 42, with bosses at 29, 30 and 43.
    /// </summary>
    Enemie_L4_BrainEater_Boss = 29, Enemie_L4_TurretDefender_Boss, Enemie_L4_T1_Orange_Small, Enemie_L4_T1_Green_Small,
    Enemie_L4_T1_Orange_Large, Enemie_L4_T1_Green_Large, Enemie_L4_T1_Blue_Small, Enemie_L4_T1_Blue_Large,
    Enemie_L4_T2_Orange_Small, Enemie_L4_T2_Green_Small, Enemie_L4_T2_Orange_Large, Enemie_L4_T2_Green_Large,
    Enemie_L4_T2_Blue_Small, Enemie_L4_T2_Blue_Large, Enemie_L4_Sleeping_Boss,

    /// <summary>
    /// From here to L10 the common kinds without a weapon suffix come in three tiers of six: three
    /// Small, then the same three Large. T1 starts at 44, T2 at 50 and T3 at 56, which leaves 62
    /// for the boss.
    /// </summary>
    Enemie_L5_T1_Blue_Small = 44, Enemie_L5_T1_Tube2_Small, Enemie_L5_T1_Brick2_Small, Enemie_L5_T1_Blue_Large,
    Enemie_L5_T1_Tube2_Large, Enemie_L5_T1_Brick2_Large, Enemie_L5_T2_Blue_Small, Enemie_L5_T2_Tube2_Small,
    Enemie_L5_T2_Brick2_Small, Enemie_L5_T2_Blue_Large, Enemie_L5_T2_Tube2_Large, Enemie_L5_T2_Brick2_Large,
    Enemie_L5_T3_Blue_Small, Enemie_L5_T3_Tube2_Small, Enemie_L5_T3_Brick2_Small, Enemie_L5_T3_Blue_Large,
    Enemie_L5_T3_Tube2_Large, Enemie_L5_T3_Brick2_Large, Enemie_L5_Key_Boss,

    /// <summary>
    /// The tiers start at 63, 69 and 75, and the two bosses close the block at 81 and 82.
    /// </summary>
    Enemie_L6_T1_Izo2_Small = 63, Enemie_L6_T1_Tube3_Small, Enemie_L6_T1_Brick3_Small, Enemie_L6_T1_Izo2_Large,
    Enemie_L6_T1_Tube3_Large, Enemie_L6_T1_Brick3_Large, Enemie_L6_T2_Izo2_Small, Enemie_L6_T2_Tube3_Small,
    Enemie_L6_T2_Brick3_Small, Enemie_L6_T2_Izo2_Large, Enemie_L6_T2_Tube3_Large, Enemie_L6_T2_Brick3_Large,
    Enemie_L6_T3_Izo2_Small, Enemie_L6_T3_Tube3_Small, Enemie_L6_T3_Brick3_Small, Enemie_L6_T3_Izo2_Large,
    Enemie_L6_T3_Tube3_Large, Enemie_L6_T3_Brick3_Large, Enemie_L6_Plank1_Boss, Enemie_L6_SafetyRing_Boss,

    /// <summary>
    /// Three bosses follow the eighteen common kinds, at 101 to 103, and fill the range up to
    /// Enemie_DM.
    /// </summary>
    Enemie_L7_T1_Izo3_Small = 83, Enemie_L7_T1_Tube4_Small, Enemie_L7_T1_Brick4_Small, Enemie_L7_T1_Izo3_Large,
    Enemie_L7_T1_Tube4_Large, Enemie_L7_T1_Brick4_Large, Enemie_L7_T2_Izo3_Small, Enemie_L7_T2_Tube4_Small,
    Enemie_L7_T2_Brick4_Small, Enemie_L7_T2_Izo3_Large, Enemie_L7_T2_Tube4_Large, Enemie_L7_T2_Brick4_Large,
    Enemie_L7_T3_Izo3_Small, Enemie_L7_T3_Tube4_Small, Enemie_L7_T3_Brick4_Small, Enemie_L7_T3_Izo3_Large,
    Enemie_L7_T3_Tube4_Large, Enemie_L7_T3_Brick4_Large, Enemie_L7_PortalPart1_Boss, Enemie_L7_PortalPart2_Boss,
    Enemie_L7_PortalPart3_Boss,

    /// <summary>
    /// A block of one: the numbers on both sides are taken, so nothing can be added beside it.
    /// </summary>
    Enemie_DM = 104,

    /// <summary>
    /// The five bosses come first here, so the common kinds start at 110 and not at the block's own
    /// 105.
    /// </summary>
    Enemie_L8_Key_Boss = 105, Enemie_L8_Skull1_Boss, Enemie_L8_Skull2_Boss, Enemie_L8_Skull3_Boss, Enemie_L8_Time_Boss,
    Enemie_L8_T1_Izo6_Small, Enemie_L8_T1_Tube6_Small, Enemie_L8_T1_Brick6_Small, Enemie_L8_T1_Izo6_Large,
    Enemie_L8_T1_Tube6_Large, Enemie_L8_T1_Brick6_Large, Enemie_L8_T2_Izo6_Small, Enemie_L8_T2_Tube6_Small,
    Enemie_L8_T2_Brick6_Small, Enemie_L8_T2_Izo6_Large, Enemie_L8_T2_Tube6_Large, Enemie_L8_T2_Brick6_Large,
    Enemie_L8_T3_Izo6_Small, Enemie_L8_T3_Tube6_Small, Enemie_L8_T3_Brick6_Small, Enemie_L8_T3_Izo6_Large,
    Enemie_L8_T3_Tube6_Large, Enemie_L8_T3_Brick6_Large,

    /// <summary>
    /// The bosses at 146 and 147 carry their digit after the word Boss, so a test for names ending
    /// in _Boss would miss them.
    /// </summary>
    Enemie_L9_T1_Izo7_Small = 128, Enemie_L9_T1_Tube7_Small, Enemie_L9_T1_Brick7_Small, Enemie_L9_T1_Izo7_Large,
    Enemie_L9_T1_Tube7_Large, Enemie_L9_T1_Brick7_Large, Enemie_L9_T2_Izo7_Small, Enemie_L9_T2_Tube7_Small,
    Enemie_L9_T2_Brick7_Small, Enemie_L9_T2_Izo7_Large, Enemie_L9_T2_Tube7_Large, Enemie_L9_T2_Brick7_Large,
    Enemie_L9_T3_Izo7_Small, Enemie_L9_T3_Tube7_Small, Enemie_L9_T3_Brick7_Small, Enemie_L9_T3_Izo7_Large,
    Enemie_L9_T3_Tube7_Large, Enemie_L9_T3_Brick7_Large, Enemie_L9_Card_Boss1, Enemie_L9_Card_Boss2,

    /// <summary>
    /// This name has neither the Enemie_ nor the Enemy_ prefix, yet it shares the numbering and
    /// would be looked up as a template like the rest.
    /// </summary>
    BossAttack_FlyingBox = 148,

    /// <summary>
    /// The common kinds run from 149 to 166, followed by the bosses at 167 and 168.
    /// </summary>
    Enemie_L10_T1_Izo8_Small = 149, Enemie_L10_T1_Tube8_Small, Enemie_L10_T1_Brick8_Small, Enemie_L10_T1_Izo8_Large,
    Enemie_L10_T1_Tube8_Large, Enemie_L10_T1_Brick8_Large, Enemie_L10_T2_Izo8_Small, Enemie_L10_T2_Tube8_Small,
    Enemie_L10_T2_Brick8_Small, Enemie_L10_T2_Izo8_Large, Enemie_L10_T2_Tube8_Large, Enemie_L10_T2_Brick8_Large,
    Enemie_L10_T3_Izo8_Small, Enemie_L10_T3_Tube8_Small, Enemie_L10_T3_Brick8_Small, Enemie_L10_T3_Izo8_Large,
    Enemie_L10_T3_Tube8_Large, Enemie_L10_T3_Brick8_Large, Enemie_L10_Alien_Boss, Enemie_L10_Lava_Boss,

    /// <summary>
    /// The prefix changes to Enemy_ here and is part of the template's key. WhirlwindDamage also
    /// takes the name of Enemy_Base_BossWhirlwind for its damage reason, so renaming that member
    /// changes the reason too.
    /// </summary>
    Enemy_Base_WalkerBasic = 169, Enemy_Base_WalkerHockeyPlayer, Enemy_Base_WalkerRiot, Enemy_Base_GunnerPistol,
    Enemy_Base_GunnerUzi, Enemy_Base_GunnerAk47, Enemy_Base_BossWhirlwind, Enemy_Base_BossTank, Enemy_Base_BossMinigun,
    Enemy_Base_WalkerSmall, Enemy_Base_WalkerSmallBerserk, Enemy_Base_BossFlamethrower,

    /// <summary>
    /// These repeat the eighteen common L6 kinds in the same order with a weapon suffix, 118
    /// higher: Enemie_L6_T1_Izo2_Small is 63 and its Pistol form 181. The distance differs between
    /// most blocks, so don't calculate one kind from another.
    /// </summary>
    Enemy_L6_T1_Izo2_Small_Pistol = 181, Enemy_L6_T1_Tube3_Small_Pistol, Enemy_L6_T1_Brick3_Small_Pistol,
    Enemy_L6_T1_Izo2_Large_Pistol, Enemy_L6_T1_Tube3_Large_Pistol, Enemy_L6_T1_Brick3_Large_Pistol,
    Enemy_L6_T2_Izo2_Small_Uzi, Enemy_L6_T2_Tube3_Small_Uzi, Enemy_L6_T2_Brick3_Small_Uzi, Enemy_L6_T2_Izo2_Large_Uzi,
    Enemy_L6_T2_Tube3_Large_Uzi, Enemy_L6_T2_Brick3_Large_Uzi, Enemy_L6_T3_Izo2_Small_Ak47,
    Enemy_L6_T3_Tube3_Small_Ak47, Enemy_L6_T3_Brick3_Small_Ak47, Enemy_L6_T3_Izo2_Large_Ak47,
    Enemy_L6_T3_Tube3_Large_Ak47, Enemy_L6_T3_Brick3_Large_Ak47,

    /// <summary>
    /// T3 has the suffix Uzi here, as T2 does, where the other armed blocks use Ak47. A name built
    /// from tier and weapon must allow for that.
    /// </summary>
    Enemy_L7_T1_Izo3_Small_Pistol = 199, Enemy_L7_T1_Tube4_Small_Pistol, Enemy_L7_T1_Brick4_Small_Pistol,
    Enemy_L7_T1_Izo3_Large_Pistol, Enemy_L7_T1_Tube4_Large_Pistol, Enemy_L7_T1_Brick4_Large_Pistol,
    Enemy_L7_T2_Izo3_Small_Uzi, Enemy_L7_T2_Tube4_Small_Uzi, Enemy_L7_T2_Brick4_Small_Uzi, Enemy_L7_T2_Izo3_Large_Uzi,
    Enemy_L7_T2_Tube4_Large_Uzi, Enemy_L7_T2_Brick4_Large_Uzi, Enemy_L7_T3_Izo3_Small_Uzi, Enemy_L7_T3_Tube4_Small_Uzi,
    Enemy_L7_T3_Brick4_Small_Uzi, Enemy_L7_T3_Izo3_Large_Uzi, Enemy_L7_T3_Tube4_Large_Uzi,
    Enemy_L7_T3_Brick4_Large_Uzi,

    /// <summary>
    /// The distance to the unarmed kinds is 107, counted from 110, since the L8 bosses come first
    /// in their block.
    /// </summary>
    Enemy_L8_T1_Izo6_Small_Pistol = 217, Enemy_L8_T1_Tube6_Small_Pistol, Enemy_L8_T1_Brick6_Small_Pistol,
    Enemy_L8_T1_Izo6_Large_Pistol, Enemy_L8_T1_Tube6_Large_Pistol, Enemy_L8_T1_Brick6_Large_Pistol,
    Enemy_L8_T2_Izo6_Small_Uzi, Enemy_L8_T2_Tube6_Small_Uzi, Enemy_L8_T2_Brick6_Small_Uzi, Enemy_L8_T2_Izo6_Large_Uzi,
    Enemy_L8_T2_Tube6_Large_Uzi, Enemy_L8_T2_Brick6_Large_Uzi, Enemy_L8_T3_Izo6_Small_Ak47,
    Enemy_L8_T3_Tube6_Small_Ak47, Enemy_L8_T3_Brick6_Small_Ak47, Enemy_L8_T3_Izo6_Large_Ak47,
    Enemy_L8_T3_Tube6_Large_Ak47, Enemy_L8_T3_Brick6_Large_Ak47,

    /// <summary>
    /// Tiers start at 235, 241 and 247.
    /// </summary>
    Enemy_L9_T1_Izo7_Small_Pistol = 235, Enemy_L9_T1_Tube7_Small_Pistol, Enemy_L9_T1_Brick7_Small_Pistol,
    Enemy_L9_T1_Izo7_Large_Pistol, Enemy_L9_T1_Tube7_Large_Pistol, Enemy_L9_T1_Brick7_Large_Pistol,
    Enemy_L9_T2_Izo7_Small_Uzi, Enemy_L9_T2_Tube7_Small_Uzi, Enemy_L9_T2_Brick7_Small_Uzi, Enemy_L9_T2_Izo7_Large_Uzi,
    Enemy_L9_T2_Tube7_Large_Uzi, Enemy_L9_T2_Brick7_Large_Uzi, Enemy_L9_T3_Izo7_Small_Ak47,
    Enemy_L9_T3_Tube7_Small_Ak47, Enemy_L9_T3_Brick7_Small_Ak47, Enemy_L9_T3_Izo7_Large_Ak47,
    Enemy_L9_T3_Tube7_Large_Ak47, Enemy_L9_T3_Brick7_Large_Ak47,

    /// <summary>
    /// Tiers start at 253, 259 and 265, which is 104 above the unarmed L10 kinds.
    /// </summary>
    Enemy_L10_T1_Izo8_Small_Pistol = 253, Enemy_L10_T1_Tube8_Small_Pistol, Enemy_L10_T1_Brick8_Small_Pistol,
    Enemy_L10_T1_Izo8_Large_Pistol, Enemy_L10_T1_Tube8_Large_Pistol, Enemy_L10_T1_Brick8_Large_Pistol,
    Enemy_L10_T2_Izo8_Small_Uzi, Enemy_L10_T2_Tube8_Small_Uzi, Enemy_L10_T2_Brick8_Small_Uzi,
    Enemy_L10_T2_Izo8_Large_Uzi, Enemy_L10_T2_Tube8_Large_Uzi, Enemy_L10_T2_Brick8_Large_Uzi,
    Enemy_L10_T3_Izo8_Small_Ak47, Enemy_L10_T3_Tube8_Small_Ak47, Enemy_L10_T3_Brick8_Small_Ak47,
    Enemy_L10_T3_Izo8_Large_Ak47, Enemy_L10_T3_Tube8_Large_Ak47, Enemy_L10_T3_Brick8_Large_Ak47,

    /// <summary>
    /// L5 comes after L10 here, so a larger number does not mean a later L. These names also say
    /// Izo where the unarmed L5 kinds say Blue, so adding a suffix to the unarmed name does not
    /// give the armed one.
    /// </summary>
    Enemy_L5_T1_Izo_Small_Pistol = 271, Enemy_L5_T1_Tube2_Small_Pistol, Enemy_L5_T1_Brick2_Small_Pistol,
    Enemy_L5_T1_Izo_Large_Pistol, Enemy_L5_T1_Tube2_Large_Pistol, Enemy_L5_T1_Brick2_Large_Pistol,
    Enemy_L5_T2_Izo_Small_Uzi, Enemy_L5_T2_Tube2_Small_Uzi, Enemy_L5_T2_Brick2_Small_Uzi, Enemy_L5_T2_Izo_Large_Uzi,
    Enemy_L5_T2_Tube2_Large_Uzi, Enemy_L5_T2_Brick2_Large_Uzi, Enemy_L5_T3_Izo_Small_Ak47,
    Enemy_L5_T3_Tube2_Small_Ak47, Enemy_L5_T3_Brick2_Small_Ak47, Enemy_L5_T3_Izo_Large_Ak47,
    Enemy_L5_T3_Tube2_Large_Ak47, Enemy_L5_T3_Brick2_Large_Ak47,

    /// <summary>
    /// One block holds all of L11: unarmed kinds from 289, bosses at 307 to 309 and armed kinds
    /// from 310. Even the unarmed ones have the Enemy_ prefix. The last member is 327, so the next
    /// kind appended gets 328.
    /// </summary>
    Enemy_L11_T1_Izo9_Small = 289, Enemy_L11_T1_Tube9_Small, Enemy_L11_T1_Brick9_Small, Enemy_L11_T1_Izo9_Large,
    Enemy_L11_T1_Tube9_Large, Enemy_L11_T1_Brick9_Large, Enemy_L11_T2_Izo9_Small, Enemy_L11_T2_Tube9_Small,
    Enemy_L11_T2_Brick9_Small, Enemy_L11_T2_Izo9_Large, Enemy_L11_T2_Tube9_Large, Enemy_L11_T2_Brick9_Large,
    Enemy_L11_T3_Izo9_Small, Enemy_L11_T3_Tube9_Small, Enemy_L11_T3_Brick9_Small, Enemy_L11_T3_Izo9_Large,
    Enemy_L11_T3_Tube9_Large, Enemy_L11_T3_Brick9_Large, Enemy_L11_Snow_Boss, Enemy_L11_Snow2_Boss,
    Enemy_L11_Final_Boss, Enemy_L11_T1_Izo9_Small_Pistol, Enemy_L11_T1_Tube9_Small_Pistol,
    Enemy_L11_T1_Brick9_Small_Pistol, Enemy_L11_T1_Izo9_Large_Pistol, Enemy_L11_T1_Tube9_Large_Pistol,
    Enemy_L11_T1_Brick9_Large_Pistol, Enemy_L11_T2_Izo9_Small_Uzi, Enemy_L11_T2_Tube9_Small_Uzi,
    Enemy_L11_T2_Brick9_Small_Uzi, Enemy_L11_T2_Izo9_Large_Uzi, Enemy_L11_T2_Tube9_Large_Uzi,
    Enemy_L11_T2_Brick9_Large_Uzi, Enemy_L11_T3_Izo9_Small_Ak47, Enemy_L11_T3_Tube9_Small_Ak47,
    Enemy_L11_T3_Brick9_Small_Ak47, Enemy_L11_T3_Izo9_Large_Ak47, Enemy_L11_T3_Tube9_Large_Ak47,
    Enemy_L11_T3_Brick9_Large_Ak47,
}
