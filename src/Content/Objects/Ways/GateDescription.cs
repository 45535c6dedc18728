namespace Grimhold.Content;

/// <summary>A gate of the world's theme. It does not remember being opened: wire it to a "done".</summary>
public sealed class GateDescription : BlockDescription
{
    /// <summary>It stands open until a wire closes it.</summary>
    public bool Open;

    protected override float Depth => 0.5f;

    public override void Build(ObjectSite site)
    {
        var block = AddBlock(site, "open", isShut: !Open);
        var wings = site.Root.Adopt(site.Theme.Gate(Width)).Require<Animator>();
        var gate = site.Root.Add(new Gate { Block = block, Wings = wings });
        site.Takes("open", gate, it => it.Set(open: true));
        site.Takes("close", gate, it => it.Set(open: false));
    }
}

/// <summary>Opens and shuts a way. It may be told so while its room is still closed.</summary>
internal sealed class Gate : SceneComponent
{
    /// <summary>There while it is shut.</summary>
    [Authored] public SceneObject Block = null!;

    [Authored] public Animator Wings = null!;

    public bool IsOpen => !Block.IsActiveSelf;

    public void Set(bool open)
    {
        if (open == IsOpen) return;

        Block.SetActive(!open);
        if (!Object.IsActive) return;

        Wings.Trigger(open ? "Open" : "Close");
        if (GameController.isOnLoading) return;

        Sound.Play(SoundKeys.Door);
        SharedEffects.Play(EffectKeys.SpawnDust, Transform.Position);
    }

    protected override void OnEnabled()
    {
        if (IsOpen) Wings.Trigger("Open");
    }
}
