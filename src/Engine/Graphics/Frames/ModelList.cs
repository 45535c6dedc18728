using System.Runtime.InteropServices;

namespace Grimhold.Engine;

/// <summary>All copies of one mesh in a frame: one draw call.</summary>
public sealed class ModelBatch(Mesh mesh, bool isSeeThrough)
{
    public Mesh Mesh => mesh;

    public bool IsSeeThrough => isSeeThrough;

    public ReadOnlySpan<ModelInstance> Instances => CollectionsMarshal.AsSpan(Items);

    internal List<ModelInstance> Items { get; } = [];

    /// <summary>Whether it has been in a frame since the last sweep.</summary>
    internal bool WasUsed { get; set; }
}

/// <summary>The models of one frame, sorted by mesh.</summary>
public sealed class ModelList
{
    private const int FramesBetweenSweeps = 3600;

    private readonly List<ModelBatch> _used = [];

    /// <summary>Two slots for each mesh number: opaque, then transparent.</summary>
    private ModelBatch?[] _batches = new ModelBatch[512];

    private int _frames;

    public ReadOnlySpan<ModelBatch> Batches => CollectionsMarshal.AsSpan(_used);

    public int Count { get; private set; }

    /// <param name="paint">Colours the parts of the mesh that ask for it: one mesh serves many outfits.</param>
    public void Add(Mesh mesh, in Matrix4x4 pose, PackedColor paint, Coat coat)
    {
        if (coat.Tint.Opacity == 0) return;

        var isSeeThrough = coat.Tint.Opacity < byte.MaxValue;
        var place = mesh.Number * 2 + (isSeeThrough ? 1 : 0);
        if (place >= _batches.Length) Array.Resize(ref _batches, place * 2);

        var batch = _batches[place] ??= new ModelBatch(mesh, isSeeThrough);
        if (batch.Items.Count == 0) _used.Add(batch);

        batch.Items.Add(new ModelInstance(pose, paint, coat));
        Count++;
    }

    public void Clear()
    {
        foreach (var batch in _used)
        {
            batch.Items.Clear();
            batch.WasUsed = true;
        }

        _used.Clear();
        Count = 0;
        if (++_frames % FramesBetweenSweeps == 0) LetGoOfIdleMeshes();
    }

    /// <summary>The meshes of a world that has been left must not be kept alive from here.</summary>
    private void LetGoOfIdleMeshes()
    {
        foreach (ref var batch in _batches.AsSpan())
        {
            if (batch is { WasUsed: true }) batch.WasUsed = false;
            else batch = null;
        }
    }
}
