namespace Grimhold.Content;

/// <summary>Lifts the booms at the pier where a ferry rests, and keeps all others down.</summary>
internal sealed class FerryDocks : SceneComponent
{
    [Authored] public FerryMover Ferry = null!;

    /// <summary>For each pier: its own boom, and the ferry's boom that faces it.</summary>
    [Authored] public Boom[] AtA = [], AtB = [];

    /// <summary>Shown while it moves.</summary>
    [Authored] public SceneObject Wake = null!;

    public void Refresh()
    {
        foreach (var boom in AtA) boom.Set(lifted: !Ferry.isOnMove && Ferry.movingBA);
        foreach (var boom in AtB) boom.Set(lifted: !Ferry.isOnMove && Ferry.movingAB);
        if (Wake.IsActiveSelf != Ferry.isOnMove) Sound.Play(SoundKeys.FerryBell);
        Wake.SetActive(Ferry.isOnMove);
    }

    protected override void OnDisabled()
    {
        foreach (var boom in AtA.Concat(AtB)) boom.Block.SetActive(true);
    }
}

/// <summary>A striped bar across a way that runs along z.</summary>
internal sealed class Boom : SceneComponent
{
    [Authored] public SceneObject Block = null!;
    [Authored] public Transform? Arm;

    /// <param name="seen">Otherwise it is only its collider.</param>
    public static Boom Add(SceneObject parent, Vector3 place, bool seen)
    {
        var boom = parent.AddChild("Boom", place);
        var hinge = new Vector3(-Door.Width / 2 + 0.15f, 0.75f, 0);
        if (seen) boom.AddModel("Post", FerryMeshes.BoomPost, hinge.Flat());
        return boom.Add(new Boom
        {
            Block = boom.AddSolid("Boom collider", Layers.Rail, default, ObjectPieces.Block(Door.Width, 0.25f)),
            Arm = seen ? boom.AddModel("Arm", FerryMeshes.BoomArm, hinge).Transform : null,
        });
    }

    public void Set(bool lifted)
    {
        Block.SetActive(!lifted);
        Arm?.TweenLocalRotation(new Vector3(0, 0, lifted ? 85 : 0), 0.35f).SetEase(Ease.OutBack);
    }
}
