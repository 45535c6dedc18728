using System.Runtime.InteropServices;
using Raylib_cs;
using Mesh = Grimhold.Engine.Mesh;

namespace Grimhold.Desktop;

/// <summary>Holds the models of a frame on the GPU and draws all copies of one mesh with one call.</summary>
internal sealed class ModelBuffer
{
    /// <summary>
    /// A software renderer transforms vertices on our thread and fills pixels on others. Given its work in batches, it
    /// does both at the same time.
    /// </summary>
    private const int TrianglesPerHandOver = 9000;

    private readonly GpuCache<Mesh, GpuMesh> _meshes = new();
    private readonly StreamBuffer<ModelInstance> _instances = new();
    private readonly List<Run> _runs = [];
    private ModelInstance[] _staging = new ModelInstance[2048];

    public bool HasSeeThrough { get; private set; }

    public void Upload(Frame frame)
    {
        if (frame.Models.Count > _staging.Length) _staging = new ModelInstance[frame.Models.Count * 2];

        _runs.Clear();
        HasSeeThrough = false;
        var first = 0;

        foreach (var batch in frame.Models.Batches)
        {
            var mesh = frame.Quality == QualityLevel.Low ? batch.Mesh.Plain : batch.Mesh;
            var onGpu = _meshes.Get(mesh, mesh, static mesh => new GpuMesh(mesh));

            batch.Instances.CopyTo(_staging.AsSpan(first));
            _runs.Add(new Run(onGpu, first, batch.Instances.Length, batch.IsSeeThrough));
            first += batch.Instances.Length;
            HasSeeThrough |= batch.IsSeeThrough;
        }

        _instances.Upload(_staging.AsSpan(0, first));
        _meshes.EndFrame();
    }

    /// <param name="half">0 or 1 for one half of the meshes, null for all.</param>
    public void DrawShapes(bool seeThrough, int? half = null)
    {
        var middle = _runs.Count / 2;
        Draw(half switch { 0 => ..middle, 1 => middle.., _ => .. }, seeThrough, isShadow: false);
    }

    /// <summary>Transparent models cast no shadow.</summary>
    public void DrawShadows() => Draw(.., seeThrough: false, isShadow: true);

    private void Draw(Range runs, bool seeThrough, bool isShadow)
    {
        _instances.Bind();
        var waiting = 0;

        foreach (var run in CollectionsMarshal.AsSpan(_runs)[runs])
        {
            if (run.IsSeeThrough != seeThrough) continue;

            run.Mesh.Draw(run.First, run.Count, isShadow);
            waiting += run.Mesh.Triangles * run.Count;
            if (isShadow || waiting < TrianglesPerHandOver) continue;

            NativeGl.Flush();
            waiting = 0;
        }

        Rlgl.DisableVertexArray();
    }

    private readonly record struct Run(GpuMesh Mesh, int First, int Count, bool IsSeeThrough);
}
