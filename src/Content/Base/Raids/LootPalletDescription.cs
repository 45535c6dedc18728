namespace Grimhold.Content;

/// <summary>The pallet of components in an invaded base, which stands only if the settings ask for it.</summary>
internal sealed class LootPalletDescription : ObjectDescription
{
    private readonly PalletDescription _pallet = new() { Loot = LootType.BaseComponent1, Amount = 200 };

    public override Bounds? Footprint => _pallet.Footprint;

    public override void Build(ObjectSite site)
    {
        _pallet.Build(site);

        // A pallet keeps its rules apart from its looks.
        site.World.Add(new BaseLootPallet { container = site.Root });
        site.World.Add(new BaseLootPallet { container = site.World.FindBelow<Pallets>(includeInactive: true)!.Object });
    }
}
