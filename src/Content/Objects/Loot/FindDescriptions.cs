namespace Grimhold.Content;

/// <summary>Loot that a world hands out once. It remembers that it has.</summary>
public abstract class FindDescription : ObjectDescription
{
    public LootType Loot;
    public int Amount = 1;

    protected Quest AddFind(ObjectSite site)
    {
        site.Expect(Amount > 0, "an amount above 0");
        site.Role.Yields[Loot] = Amount;
        return site.AddMemory();
    }
}

/// <summary>One pickup on a lit spot. It lies there at each load until it has been taken.</summary>
public sealed class PickupDescription : FindDescription
{
    public override Bounds? Footprint => Bounds.Around(default, 0.6f);

    public override void Build(ObjectSite site)
    {
        var memory = AddFind(site);
        var place = site.Root.AddChild("Place");
        place.AddEffect("Twinkle", Effects.Twinkle).Running();
        place.Add(
            new GroundDecal { Sprite = Specks.Dot, Size = new(2.6f), Color = Palette.Gold.Faded(0.6f), Glows = true });

        var spawner = site.Root.Add(new SingleLootSpawner { lootType = Loot, amount = Amount, spawnOnStart = true });
        spawner.onLootCollected.Wire(memory, it => it.OnComplete());
        memory.onCompleteOnStart.Wire(spawner, it => it.spawnOnStart = false);
        memory.onCompleteOnStart.Wire(place, it => it.SetActive(false));
        memory.onComplete.Wire(place, it => it.SetActive(false));
        site.Raises("collected", memory.onComplete);
    }
}

/// <summary>Loot that flies from its spot to the hero when a wire gives it, and is his at once.</summary>
public sealed class GiftDescription : FindDescription
{
    public override void Build(ObjectSite site)
    {
        var memory = AddFind(site);
        var gift = site.Root.Add(new LootDropToPlayer
        {
            lootType = Loot,
            amount = Amount,
            playerCollectCurve = site.Root.AddArc("Way", Vector3.Up, default, height: 3),
            playerCollectTime = 0.7f,
            collectAsQuestLoot = Loot.IsKeyItem(),
        });
        memory.onComplete.Wire(gift, it => it.PlayerCollectLoot());
        memory.onComplete.Wire(gift, _ => QuestDescription.Chime(SoundKeys.Reward));

        site.Takes("give", memory, it => it.OnComplete());
        site.Role.YieldsAfter = "give";
        site.Role.Awaits("done", "give");
    }
}

/// <summary>
/// A golden star that flies to the hero when he comes near. It is no loot: it only raises an event for wires.
/// </summary>
public sealed class TokenDescription : ObjectDescription
{
    public override Bounds? Footprint => Bounds.Around(default, 0.6f);

    public override void Build(ObjectSite site)
    {
        var token = site.Root.AddChild("Token", Vector3.Up);
        (token.Tag, token.Layer) = (new CustomLootCollectAgent().targetTag, Layers.Area);
        token.Add(new SphereCollider { Radius = 1.2f, IsTrigger = true });
        token.AddEffect("Twinkle", Effects.Twinkle).Running();
        var star = token.AddModel("Star", StoreMeshes.Token);
        star.Add(new Rotator { dir = new Vector3(0, 120, 0) });
        star.Add(new SinMovement { amplitude = Vector3.Up * 0.15f, speed = 3 });

        var memory = site.AddMemory();
        var flight = token.Add(new LootCustomCollector { time = 0.4f, disableOnComplete = true });
        flight.onCollect.Wire(memory, it => it.OnComplete());
        flight.onCollect.Wire(flight, _ => Sound.Play(SoundKeys.QuestStep));
        memory.onCompleteOnStart.Wire(flight, it => it.Disable());
        site.Raises("collected", memory.onComplete);
    }
}
