namespace Grimhold.Content;

/// <summary>An enemy's template while its attack modifiers equip it, and what several of them need.</summary>
internal sealed class ArmedEnemy(SceneObject root, EnemyRow kind)
{
    public SceneObject Root => root;

    public EnemyRow Kind => kind;

    public Enemie Enemie { get; } = root.Require<Enemie>();

    /// <summary>Below it a metre is a metre, whatever the size of the body.</summary>
    public SceneObject Ground => field ??= AddGround();

    /// <param name="share">Of the damage of a blow.</param>
    public BigInt Damage(float share) => new(Math.Max(1, (long)(kind.Damage * (double)share)));

    /// <summary>Shows a warning on the floor from the start of each attack to its blow.</summary>
    public void AnnounceBlows(DangerMark warning)
    {
        Enemie.onBeginAtack.Wire(warning, mark => mark.Show());
        Enemie.onStartGetHit.Wire(warning, mark => mark.Hide());
        Enemie.onDie.Wire(warning, mark => mark.Hide());
    }

    /// <summary>The whirling air around a spin, hidden at first.</summary>
    public SceneObject AddGust(float radius)
    {
        var gust = Ground.AddChild("Whirlwind", active: false);
        gust.AddDangerArea(radius);
        gust.AddChild("Air", Vector3.Up * 0.5f).AddEffect("Gust", Effects.Gust(radius)).Running();
        gust.Add(new RepeatedSound { Key = SoundKeys.Whirl, Seconds = 0.5f });
        return gust;
    }

    private SceneObject AddGround()
    {
        var ground = root.AddChild("Ground");
        ground.Transform.LocalScale = new Vector3(1 / kind.Size);
        return ground;
    }
}
