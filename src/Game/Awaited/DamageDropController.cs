/*
 * Receives damage numbers to show through a shared, replaceable instance.
 */
namespace Grimhold.Gameplay;

public sealed class DamageDropController
{
    public static DamageDropController instance = new();
    public void DropNew(Vector3 startPos, BigInteger damageAmount, bool isEnemy, bool fevered) { }
}
