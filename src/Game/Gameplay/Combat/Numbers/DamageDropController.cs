namespace Grimhold.Gameplay;

/// <summary>Shows the damage of each hit as a number that hops up and is gone.</summary>
public sealed class DamageDropController : FloatingNumberController<DamageDropController>
{
    /// <summary>Metres within which two numbers would be written over each other.</summary>
    private const float SamePlace = 1.6f;

    [Authored] public DamageDrop damageDropObj = null!;

    /// <summary>For damage that the hero deals.</summary>
    [Authored] public Color playerDamageColor;

    /// <summary>For damage that he deals in a fever.</summary>
    [Authored] public Color feverDamageColor;

    /// <summary>Factor on the size of a number during a fever.</summary>
    [Authored] public float feverScale = 1;

    /// <summary>For damage that enemies deal.</summary>
    [Authored] public Color enemyDamageColor;

    [Authored] public bool showEnemiesDamage = true;
    [Authored] public bool showPlayerDamage = true;

    /// <summary>While so many numbers are in the air, the hero's further hits show none.</summary>
    [Authored] public int mostAtOnce = int.MaxValue;

    /// <summary>Seconds after a number in which further hits at about the same place show none.</summary>
    [Authored] public float restTime;

    private readonly List<(Vector3 Place, bool IsEnemy, double Until)> _resting = new(capacity: 16);

    /// <param name="isEnemy">An enemy has dealt it.</param>
    public void DropNew(Vector3 startPos, BigInteger damageAmount, bool isEnemy, bool fevered)
    {
        if (!(isEnemy ? showEnemiesDamage : showPlayerDamage)) return;
        if (!isEnemy && FlyingCount >= mostAtOnce) return;
        if (!TryClaim(startPos, isEnemy)) return;

        var drop = (DamageDrop)Take();
        var color = isEnemy ? enemyDamageColor : fevered ? feverDamageColor : playerDamageColor;
        drop.SetData(damageAmount, color, fevered ? feverScale : 1);
        drop.SetDrop(startPos);
    }

    public DamageDrop GetNewDamageDrop() => damageDropObj.Copy(Object, active: false);

    protected override DamageDrop Create() => GetNewDamageDrop();

    /// <summary>The hero's own numbers never keep those of hits on him from showing.</summary>
    private bool TryClaim(Vector3 place, bool isEnemy)
    {
        _resting.RemoveAll(static spot => spot.Until <= Time.Now);
        foreach (var spot in _resting)
        {
            if (spot.IsEnemy == isEnemy && Vector3.Distance(spot.Place, place) < SamePlace) return false;
        }

        _resting.Add((place, isEnemy, Time.Now + restTime));
        return true;
    }
}
