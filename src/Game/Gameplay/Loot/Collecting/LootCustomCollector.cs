namespace Grimhold.Gameplay;

/// <summary>Lets any object fly to a collector the way loot does, once.</summary>
public sealed class LootCustomCollector : SceneComponent
{
    /// <summary>Seconds in the air.</summary>
    [Authored] public float time;

    [Authored] public bool disableOnComplete;
    [Authored] public bool randomRot;
    [Authored] public readonly WiredEvent onCollect = new();

    public bool collected { get; private set; }

    public void Collect(Transform collectTransform)
    {
        if (collected) return;

        collected = true;
        if (randomRot) LootView.TurnAtRandom(Transform);
        Run(Fly(new CollectPath(Transform.Position, collectTransform)));
    }

    public void Disable() => Object.SetActive(false);

    private IEnumerator<Wait> Fly(CollectPath path)
    {
        for (var flown = 0f; flown < time;)
        {
            flown += Time.Delta;
            Transform.Position = path.PointAt(flown / time);
            yield return Wait.NextFrame();
        }

        onCollect.Invoke();
        if (disableOnComplete) Disable();
    }
}

/// <summary>A trigger on the hero that collects every <see cref="LootCustomCollector"/> it touches.</summary>
public sealed class CustomLootCollectAgent : SceneComponent
{
    [Authored] public string targetTag = "TriggerEnterZone";
    [Authored] public Transform collectTRansform = null!;

    public void OnZoneENter(LootCustomCollector lootCustomCollector) => lootCustomCollector.Collect(collectTRansform);

    // Not on entry alone: he may revive where he came in dead.
    protected override void OnTriggerStay(Collider other)
    {
        if (HeroExposure.IsSpirit) return;
        if (other.Object.Tag == targetTag && other.TryGet<LootCustomCollector>(out var found)) OnZoneENter(found);
    }
}
