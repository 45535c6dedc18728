namespace Grimhold.Gameplay;

/// <summary>Shows the damage of each hit as a number that hops up and is gone.</summary>
public sealed class DamageDropController : SceneService<DamageDropController>
{
    private const int FirstStock = 10;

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

    /// <summary>Seconds that a number lives.</summary>
    [Authored] public float dropTime;

    /// <summary>Metres that it drifts away from the camera.</summary>
    [Authored] public float dropDistance;

    /// <summary>Metres that it rises where <see cref="yDropCurve"/> is 1.</summary>
    [Authored] public float dropHeight;

    /// <summary>Metres over which numbers fan out sideways, so that those of a fast weapon stay apart.</summary>
    [Authored] public float dropWidth;

    /// <summary>Its rise over its life.</summary>
    [Authored] public Curve yDropCurve = Curve.Linear();

    /// <summary>Factor on its size over its life.</summary>
    [Authored] public Curve scaleCurve = Curve.Constant(1);

    /// <summary>While so many numbers are in the air, his further hits show none.</summary>
    [Authored] public int mostAtOnce = int.MaxValue;

    [Authored] public Transform camTransform = null!;

    private readonly Queue<DamageDrop> damageDropsQueue = [];

    /// <param name="isEnemy">An enemy has dealt it.</param>
    public void DropNew(Vector3 startPos, BigInteger damageAmount, bool isEnemy, bool fevered)
    {
        if (!(isEnemy ? showEnemiesDamage : showPlayerDamage)) return;
        if (!isEnemy && Object.Children.Count - damageDropsQueue.Count >= mostAtOnce) return;

        var drop = damageDropsQueue.TryDequeue(out var idle) ? idle : GetNewDamageDrop();
        var color = isEnemy ? enemyDamageColor : fevered ? feverDamageColor : playerDamageColor;
        drop.SetData(damageAmount, color, fevered ? feverScale : 1);
        drop.SetDrop(startPos);
    }

    public void Enqueue(DamageDrop damageDrop) => damageDropsQueue.Enqueue(damageDrop);

    public DamageDrop GetNewDamageDrop() => damageDropObj.Copy(Object);

    protected override void OnStarted()
    {
        damageDropObj.SetActive(false);
        for (var i = 0; i < FirstStock; i++) Enqueue(GetNewDamageDrop());
    }
}
