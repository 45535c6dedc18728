/*
 * Shares the player's death flag; Protect and Unprotect take an owner but don't touch it.
 */
namespace Grimhold.Gameplay;

public sealed class PlayerHealth
{
    public static PlayerHealth instance = new();
    public bool isDead;
    public void Protect(object owner) { }
    public void Unprotect(object owner) { }
}
