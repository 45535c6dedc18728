using Gameplay.Core.Debug;

namespace Grimhold.Content;

/// <summary>For developers: drops loot on its spot whenever a wire asks, to see a kind fall and be collected.</summary>
public sealed class DropperDescription : ObjectDescription
{
    public LootType Loot;
    public uint Amount = 1;

    public override void Build(ObjectSite site)
    {
        var dropper = site.Root.Add(new DebugLootDropper { lootType = Loot, count = Amount });
        site.Takes("drop", dropper, it => it.DropLoot());
    }
}
