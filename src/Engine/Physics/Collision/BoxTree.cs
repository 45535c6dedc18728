using System.Runtime.CompilerServices;

namespace Grimhold.Engine.Collision;

/// <summary>
/// A bounding volume hierarchy. The box of each node holds those of its two children, so whole branches are passed over
/// at once. Once the tree has grown to its size it allocates nothing.
/// </summary>
/// <param name="margin">How far an item may move before the tree has to be updated, in metres.</param>
internal sealed partial class BoxTree(float margin)
{
    private const int None = -1;

    /// <summary>Twice as deep as a million items in one spot make the tree.</summary>
    private const int MaxDepth = 256;

    private Node[] _nodes = new Node[256];
    private int _used;
    private int _firstFree = None;
    private int _root = None;

    /// <summary>Returns the leaf that stands for the item.</summary>
    public int Add(int item, uint layers, in Bounds bounds)
    {
        var leaf = TakeNode();
        _nodes[leaf] = new Node { Bounds = bounds.GrownBy(margin), Layers = layers, Left = item, Right = None };
        Insert(leaf);
        return leaf;
    }

    public void Remove(int leaf)
    {
        Detach(leaf);
        GiveBack(leaf);
    }

    public void Move(int leaf, in Bounds bounds)
    {
        if (_nodes[leaf].Bounds.Contains(bounds)) return;

        Detach(leaf);
        _nodes[leaf].Bounds = bounds.GrownBy(margin);
        Insert(leaf);
    }

    /// <summary>Adds all items on these layers to the list whose boxes may touch the given one.</summary>
    [SkipLocalsInit]
    public void Find(in Bounds bounds, uint layers, List<int> found)
    {
        if (_root == None) return;

        Span<int> waiting = stackalloc int[MaxDepth];
        waiting[0] = _root;
        var count = 1;
        while (count > 0)
        {
            ref var node = ref _nodes[waiting[--count]];
            if ((node.Layers & layers) == 0 || !node.Bounds.Touches(bounds)) continue;

            if (node.IsLeaf)
            {
                found.Add(node.Item);
                continue;
            }

            waiting[count++] = node.Right;
            waiting[count++] = node.Left;
        }
    }

    /// <summary>Visits all items along the search's ray, nearer boxes first, until nothing nearer can follow.</summary>
    [SkipLocalsInit]
    public void Follow(uint layers, ref NearestHit search)
    {
        if (_root == None || (_nodes[_root].Layers & layers) == 0) return;

        Span<(int Node, float Distance)> waiting = stackalloc (int, float)[MaxDepth];
        waiting[0] = (_root, 0);
        var count = 1;
        while (count > 0)
        {
            var (index, distance) = waiting[--count];
            if (distance > search.Length) continue;

            ref var node = ref _nodes[index];
            if (node.IsLeaf)
            {
                search.Visit(node.Item);
                continue;
            }

            var left = (node.Left, Distance: DistanceTo(node.Left, layers, search));
            var right = (node.Right, Distance: DistanceTo(node.Right, layers, search));
            var (near, far) = left.Distance <= right.Distance ? (left, right) : (right, left);
            if (far.Distance != Sweep.Miss) waiting[count++] = far;
            if (near.Distance != Sweep.Miss) waiting[count++] = near;
        }
    }

    private float DistanceTo(int index, uint layers, in NearestHit search)
    {
        ref var node = ref _nodes[index];
        return (node.Layers & layers) == 0 ? Sweep.Miss : search.DistanceTo(node.Bounds);
    }

    private struct Node
    {
        public Bounds Bounds;

        /// <summary>All layers in and below the node.</summary>
        public uint Layers;

        public int Left;
        public int Right;

        /// <summary>While the node is unused, the next unused one.</summary>
        public int Parent;

        public int Height;

        public readonly bool IsLeaf => Right == None;

        /// <summary>A leaf has an item in place of its left child.</summary>
        public readonly int Item => Left;
    }
}
