namespace Grimhold.Gameplay;

/// <summary>A heap of loose rocks that can be broken one by one.</summary>
public sealed class World_10_Rocks : SceneComponent
{
    [Authored] public Effect rockParticleSystem = null!;

    public List<SceneObject> rocksObjests { get; } = [];

    public void PlayRockParticle(Vector3 position)
    {
        rockParticleSystem.Transform.Position = position with { Y = rockParticleSystem.Transform.Position.Y };
        rockParticleSystem.Play();
    }

    public void DisableAllRocks() => Run(DisableNextFrame());

    // Rocks enter the list when they start, which may still be to come.
    private IEnumerator<Wait> DisableNextFrame()
    {
        yield return Wait.NextFrame();
        foreach (var rock in rocksObjests) rock.SetActive(false);
    }
}

/// <summary>One rock of a heap.</summary>
public sealed class World_10_Rock : SceneComponent
{
    [Authored] public World_10_Rocks world_10_Rocks = null!;

    public void BrakeRock()
    {
        Object.SetActive(false);
        world_10_Rocks.PlayRockParticle(Transform.Position);
    }

    protected override void OnStarted() => world_10_Rocks.rocksObjests.Add(Object);
}
