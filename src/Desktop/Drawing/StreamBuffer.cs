using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>
/// Memory of the GPU that is filled anew each frame. Three buffers take turns,
/// so that none is written while the GPU still reads it.
/// </summary>
internal sealed unsafe class StreamBuffer<T>
    where T : unmanaged
{
    private readonly uint[] _buffers = new uint[3];
    private readonly int[] _capacities = new int[3];
    private int _turn;

    public void Upload(ReadOnlySpan<T> items)
    {
        if (items.IsEmpty) return;

        _turn = (_turn + 1) % _buffers.Length;
        if (items.Length > _capacities[_turn]) Grow(items.Length);

        fixed (T* first = items)
        {
            Rlgl.UpdateVertexBuffer(_buffers[_turn], first, items.Length * sizeof(T), 0);
        }
    }

    public void Bind() => Rlgl.EnableVertexBuffer(_buffers[_turn]);

    private void Grow(int count)
    {
        var capacity = (int)BitOperations.RoundUpToPowerOf2((uint)count);

        if (_buffers[_turn] != 0) Rlgl.UnloadVertexBuffer(_buffers[_turn]);
        _buffers[_turn] = Rlgl.LoadVertexBuffer(null, capacity * sizeof(T), true);
        _capacities[_turn] = capacity;
    }
}
