using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>The real game, with the hero on a bare floor far from all rooms and their enemies.</summary>
public abstract class HeroTest : IDisposable
{
    protected static readonly Vector3 Field = new(500, 0, 0);

    protected HeroTest()
    {
        Stage = Enter(_ => SwitchObjectivesOff());
        PlayerSaveLoadPosition.instance.StopSave();

        var floor = new SceneObject("Field") { Layer = Layers.Floor };
        floor.Transform.Position = Field - Vector3.Up / 2;
        floor.Add(new BoxCollider { Size = new(100, 1, 100) });
        Hero.Position = Field;
        Stage.Step(2);
    }

    protected Stage Stage { get; }

    protected static PlayerController Player => PlayerController.instance;

    protected static PlayerHealth Life => PlayerHealth.instance;

    protected static CoreGameplayConfiguration Switches => ConfigManager.Instance.Get<CoreGameplayConfiguration>();

    public void Dispose()
    {
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>His health no longer comes from the bench: 100, and back after three quiet seconds.</summary>
    protected static void SwitchUpgradesOff()
    {
        RemoteConfigLoader.UpgradeSystemConfig.enabled = false;
        Life.UpdateTotalHP(isUpgrade: false, resetToFull: true);
        PlayerShooter.instance.UpdateRadius();
    }

    /// <summary>Starts a run, in which he has one level of a perk with this value.</summary>
    protected static void GivePerk(RogueliteBuffType perk, float value)
    {
        RogueliteUtils.Config.IsEnabled = true;
        RogueliteUtils.Config.GetDeserialized().BuffConfigs.Find(row => row.BuffType == perk)!.BuffValues[1] = value;
        RogueliteUtils.Data.IncreaseBuffLevel(perk, 1);
    }

    /// <summary>Something to aim at that neither moves nor strikes, this many metres from the field's middle.</summary>
    protected static EnemyHitable AddDummy(float x, float z, int taunt = 0)
    {
        var dummy = SceneObject.Template("Dummy");
        dummy.Layer = Layers.Enemy;
        dummy.Add(new CapsuleCollider { Center = Vector3.Up });
        var hitable = dummy.Add(new EnemyHitable
        {
            hitTransform = dummy.AddChild("Chest", Vector3.Up).Transform,
            tauntPriority = taunt,
            tauntRadius = 7,
        });
        return hitable.Copy(Field + new Vector3(x, 0, z), Quaternion.Identity);
    }

    protected static Health AddHealth(int total, float restoreDelay = 0, float restoreSeconds = 0)
    {
        var crate = SceneObject.Template("Crate");
        var health = crate.Add(new Health
        {
            healthBar = crate.AddHealthBar(1),
            restoreHPDelay = restoreDelay,
            restoreHPSpeed = restoreSeconds,
        }).Copy();
        health.ResetHealth(total);
        return health;
    }
}
