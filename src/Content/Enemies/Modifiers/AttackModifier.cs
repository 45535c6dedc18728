namespace Grimhold.Content;

/// <summary>
/// A special way to attack. It is a field of an enemy's row, knows what it goes with, and equips the enemy's template.
/// </summary>
public abstract record AttackModifier
{
    /// <summary>Expected of a row whose own attacks leave no blow or shot to change.</summary>
    protected const string UsualAttack = "\"boss\": true in place of attacks, for flame, burst or blast";

    /// <summary>What its enemy or its own fields should have instead; null if all fits.</summary>
    internal abstract string? FaultOn(EnemyRow kind);

    internal abstract void Equip(ArmedEnemy enemy);
}
