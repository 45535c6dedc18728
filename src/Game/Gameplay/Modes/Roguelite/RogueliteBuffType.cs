namespace Grimhold.Gameplay;

/// <summary>The perks of a roguelite run.</summary>
public enum RogueliteBuffType
{
    Damage,
    FireRate,
    Regen,
    Armor,
    MaxHp,
    LootRange,
    Speed,
    ProtectiveShield,
}
