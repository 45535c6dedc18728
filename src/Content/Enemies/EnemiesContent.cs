/*
 * Registers the enemy templates and sets up the controllers, pool, death effects, attack
 * indicators and boss bar in the core scene. BuildProvider turns the enemy table into one asset
 * per known type, plus a fallback.
 */
namespace Grimhold.Content;

/// <summary>The templates of all enemies, and the controllers that they share.</summary>
public sealed class EnemiesContent : IFeatureContent
{
    private static readonly Color Danger = 0xFF2E2E;

    public void RegisterAssets()
    {
        // Comes first because BuildProvider asks Assets for this table.
        Assets.Register(EnemyTable.Read);
        Assets.Register(BuildProvider);
    }

    public void AddToCoreScene(Scene scene)
    {
        var enemies = scene.Add("Enemies");
        enemies.Add(new EnemiesController());
        enemies.Add(new EnemiesSpawnController());
        enemies.Add(new EnemiesWalkController());
        enemies.Add(new EnemiesCrystallDropper());
        // Tint belongs to the effect, so each colour needs its own copy of the pale KillPop.
        enemies.Add(new EnemiesDeathParticles
        {
            poisonDeath_Green = AddPop(enemies, "Green death", Palette.Green),
            poisonDeath_Orange = AddPop(enemies, "Orange death", Palette.Orange),
            poisonDeath_Yellow = AddPop(enemies, "Yellow death", Palette.Gold),
            turretDeath_W4 = enemies.AddEffect("Turret death", Effects.Explosion),
            turretDeath_W8 = enemies.AddEffect("Late turret death", Effects.Explosion),
        });
        enemies.AddChild("Pool").Add(new EnemiesPool());
        enemies.AddChild("Indicators").Add(new AttackIndicatorSpawner { attackIndicatorObj = BuildIndicator() });
        BossBar.AddTo(enemies);
    }

    private static EnemyPrefabProvider BuildProvider()
    {
        // The fallback is built right here, so its type must be in the table or this fails.
        var catalogue = Assets.Get<EnemyTable>();
        var provider = new EnemyPrefabProvider
        {
            FallBack = EnemyTemplate.Build(catalogue.Find(catalogue.Fallback)!).Require<Enemie>(),
        };
        // Types that the table does not know get no entry of their own.
        foreach (var type in Enum.GetValues<EnemieType>().Where(catalogue.Knows))
        {
            // Each pass has its own type variable, so every factory builds its own enemy. The path
            // must match the one given to the provider.
            Assets.Register($"Enemies/{type}", () => EnemyTemplate.Build(catalogue.Find(type)!));
            provider.Add(type.ToString(), $"Enemies/{type}");
        }

        return provider;
    }

    private static AttackIndicator BuildIndicator()
    {
        // Three sectors share one object and are told apart by Order: the faint area, the fill
        // above it and the opaque rim on top.
        var mark = SceneObject.Template("Attack indicator");
        return mark.Add(new AttackIndicator
        {
            indicatorRenderer = AddLayer(opacity: 0.38f, innerOpacity: 0.7f, order: 1),
            fillRenderer = AddLayer(opacity: 0.65f, innerOpacity: 0.4f, order: 2),
            rimRenderer = AddLayer(opacity: 1, innerOpacity: 1, order: 3),
        });

        GroundSector AddLayer(float opacity, float innerOpacity, int order) =>
            mark.Add(new GroundSector { Color = Danger.Faded(opacity), InnerOpacity = innerOpacity, Order = order });
    }

    private static Effect AddPop(SceneObject parent, string name, Color color)
    {
        var pop = parent.AddEffect(name, Effects.KillPop);
        pop.Tint = color;
        return pop;
    }
}
