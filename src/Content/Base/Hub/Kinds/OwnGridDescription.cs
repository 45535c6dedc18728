namespace Grimhold.Content;

/// <summary>The player's own grid. Its spot is the way in, from which it grows north with the base.</summary>
public sealed class OwnGridDescription : ObjectDescription
{
    /// <summary>The id of the depot of loot boxes, which the yard's container hands to the tutorial.</summary>
    public string Depot = "";

    /// <summary>The ids of the other buildings whose pads the tutorial switches on and off.</summary>
    public string WarRoom = "", Workshop = "";

    public override Bounds? Footprint => new Bounds(new(-10.8f, 0, 0), new(10.8f, 0, 21));

    public override void Build(ObjectSite site) => site.Root.Adopt(GridPieces.OwnBase());

    public override void Connect(ObjectSite site)
    {
        var yard = site.Root.FindBelow<BaseInstaller>(includeInactive: true)!;
        var depot = site.Find<BaseLootboxRoom>(Depot);
        yard.baseLootboxRoom = depot;
        yard.Object.AddTutorial(site.Find<ActionArea>(WarRoom), site.Find<ActionArea>(Workshop), depot.actionArea);
    }
}
