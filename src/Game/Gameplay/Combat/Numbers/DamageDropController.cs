namespace Grimhold.Gameplay;

/// <summary>Shows the damage of each hit as a number that hops up and is gone.</summary>
public sealed class DamageDropController : FloatingNumberController<DamageDropController>
{
    [Authored] public DamageDrop damageDropObj = null!;

    /// <summary>For damage that the hero deals.</summary>
    [Authored] public Color playerDamageColor;

    /// <summary>For damage that he deals in a fever.</summary>
    [Authored] public Color feverDamageColor;

    /// <summary>Factor on the size of a fevered number.</summary>
    [Authored] public float feverScale = 1;

    /// <summary>For damage that enemies deal.</summary>
    [Authored] public Color enemyDamageColor;

    [Authored] public bool showEnemiesDamage = true;
    [Authored] public bool showPlayerDamage = true;

    /// <summary>While so many numbers are in the air, his further hits show none.</summary>
    [Authored] public int mostAtOnce = int.MaxValue;

    /// <param name="isEnemy">An enemy has dealt it.</param>
    public void DropNew(Vector3 startPos, BigInteger damageAmount, bool isEnemy, bool fevered)
    {
        if (!(isEnemy ? showEnemiesDamage : showPlayerDamage)) return;
        if (!isEnemy && FlyingCount >= mostAtOnce) return;

        var drop = (DamageDrop)Take();
        var color = isEnemy ? enemyDamageColor : fevered ? feverDamageColor : playerDamageColor;
        drop.SetData(damageAmount, color, fevered ? feverScale : 1);
        drop.SetDrop(startPos);
    }

    public DamageDrop GetNewDamageDrop() => damageDropObj.Copy(Object, active: false);

    protected override DamageDrop Create() => GetNewDamageDrop();
}
