/*
 * Builds a crate that breaks under fire and drops loot. The target from the base class takes the
 * hits, and its events drive a LootCrate on the same root: each hit shakes the body, and the
 * destruction hides it, plays the splinters and drops the loot.
 */
namespace Grimhold.Content;

/// <summary>A crate with something in it.</summary>
public sealed class CrateDescription : BreakableDescription
{
    public Dictionary<LootType, int> Drops = [];

    public override Bounds? Footprint => ObjectPieces.Block(1, 1);

    public override void Build(ObjectSite site)
    {
        site.Expect(
            Drops.All(drop => drop.Value > 0 && !drop.Key.IsKeyItem()),
            "drops above 0 and no key item, since a crate is back at each load");

        var prop = AddTarget(site, barHeight: 1.5f);
        // Burst requires this component on the crate's own object and drops the loot at the
        // target's position.
        site.Root.Add(new GenericLootDropper { lootDropTransform = prop.Transform });
        var crate = site.Root.Add(new LootCrate
        {
            Body = site.Root.Adopt(Models.Create("Crate", StoreMeshes.Crate, shade: 0.8f)),
            Splinters = site.Root.AddEffect("Splinters", Effects.Splinters),
            Drops = EnemyTemplate.DropRows(Drops),
        });
        prop._onHit.Wire(crate, it => it.Shudder());
        prop._onDestruction.Wire(crate, it => it.Burst());
    }
}

/// <summary>How a crate takes hits, and what falls out of it.</summary>
internal sealed class LootCrate : SceneComponent
{
    [Authored] public SceneObject Body = null!;
    [Authored] public Effect Splinters = null!;
    [Authored] public DropLootData[] Drops = [];

    private Tween? _shudder;

    public void Shudder()
    {
        // Ends a shake still running, so that quick hits do not start from a squeezed scale and
        // leave the crate deformed.
        _shudder?.Finish();
        _shudder = Body.Transform.PunchScale(new Vector3(0.14f, -0.12f, 0.14f), 0.2f, vibrato: 2);
    }

    public void Burst()
    {
        // Hides only the body; the splinters hang on the root beside it and can still play.
        Body.SetActive(false);
        Splinters.Play();
        GeneralLootDropController.instance.DropLoot(
            Drops, LootContainer.WorldPlacement, hasTimer: true, userBonuses: false, useWorldMul: false, bisSize: false,
            Require<GenericLootDropper>().lootDropTransform.Position);
    }
}
