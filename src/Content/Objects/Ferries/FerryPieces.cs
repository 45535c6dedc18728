namespace Grimhold.Content;

/// <summary>What ferries and platforms share.</summary>
internal static class FerryPieces
{
    /// <summary>A square deck that carries whoever stands on it.</summary>
    /// <param name="depth">How far it is solid below its top, in metres.</param>
    public static void AddDeck(
        this ObjectSite site, SceneObject mover, float side, Mesh? mesh = null, float depth = 0.5f)
    {
        site.World.Require<World>().hasDecks = true;
        mover.AddModel("Deck", mesh ?? FerryMeshes.Raft).Transform.LocalScale = new(side, 1, side);
        var slab = Bounds.FromCenter(Vector3.Up * -depth / 2, new(side, depth, side));
        mover.AddSolid("Deck collider", Layers.Deck, default, slab);
    }

    /// <summary>
    /// A path that is taken at an even pace. It is straight unless its directions at both ends are given.
    /// </summary>
    public static PathCurve AddLeg(
        this SceneObject parent, Vector3 from, Vector3 to, Vector3? leaving = null, Vector3? arriving = null)
    {
        var (way, pull) = ((to - from).Normalized(), Vector3.Distance(from, to) / 3);
        return parent.AddChild("Path").Add(new PathCurve
        {
            Anchors = [new(from, HandleOut: (leaving ?? way) * pull), new(to, HandleIn: -(arriving ?? way) * pull)],
        });
    }
}
