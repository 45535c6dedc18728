/*
 * Keeps the tree in shape as leaves come and go. Insert pairs a leaf with a chosen sibling under a
 * fresh parent, and Detach drops that parent and lifts the sibling into its place. Both end in
 * MendFrom, which climbs to the root, swapping and refitting on the way. Nodes are indices into
 * one array, and unused ones form a chain through Parent. A leaf needs its bounds and layers set
 * before Insert.
 */
namespace Grimhold.Engine.Collision;

/// <summary>
/// Where leaves go. A good tree has small boxes, since a ray has to look into every box that it crosses.
/// </summary>
internal sealed partial class BoxTree
{
    /// <summary>
    /// How much deeper one side of a node may become than the other. Only things in one spot get there, such as the
    /// loot that bursts from a chest: without the limit, a thousand pieces took five times as long.
    /// </summary>
    private const int MaxLean = 40;

    /// <summary>
    /// The node may hold stale contents, which the caller must overwrite. The array may be replaced
    /// here, so no ref into it may be kept across the call.
    /// </summary>
    private int TakeNode()
    {
        if (_firstFree != None)
        {
            var node = _firstFree;
            _firstFree = _nodes[node].Parent;
            return node;
        }

        if (_used == _nodes.Length) Array.Resize(ref _nodes, _used * 2);
        return _used++;
    }

    private void GiveBack(int node)
    {
        _nodes[node].Parent = _firstFree;
        _firstFree = node;
    }

    private void Insert(int leaf)
    {
        if (_root == None)
        {
            _root = leaf;
            _nodes[leaf].Parent = None;
            return;
        }

        var sibling = FindSibling(_nodes[leaf].Bounds);
        var parent = TakeNode();
        // This reads the sibling's old parent, so it must come before SetChildren overwrites that
        // link.
        PutInPlaceOf(sibling, parent);
        SetChildren(parent, sibling, leaf);
        MendFrom(parent);
    }

    /// <summary>Goes down to where a new leaf makes the boxes grow least.</summary>
    private int FindSibling(in Bounds bounds)
    {
        var index = _root;
        while (!_nodes[index].IsLeaf)
        {
            ref var node = ref _nodes[index];
            var joined = Bounds.Union(node.Bounds, bounds).HalfSurface;
            var growth = joined - node.Bounds.HalfSurface;
            // If the node has 10, the union 12 and a leaf on the left a union of 5, stopping costs
            // 24 and going left 2 * 2 + 5 = 9, so the search goes deeper.
            var costHere = 2 * joined;
            var costLeft = 2 * growth + CostBelow(node.Left, bounds);
            var costRight = 2 * growth + CostBelow(node.Right, bounds);
            if (costHere < costLeft && costHere < costRight) break;

            index = costLeft < costRight ? node.Left : node.Right;
        }

        return index;
    }

    private float CostBelow(int index, in Bounds bounds)
    {
        ref var node = ref _nodes[index];
        var joined = Bounds.Union(node.Bounds, bounds).HalfSurface;
        return node.IsLeaf ? joined : joined - node.Bounds.HalfSurface;
    }

    private void Detach(int leaf)
    {
        var parent = _nodes[leaf].Parent;
        if (parent == None)
        {
            _root = None;
            return;
        }

        var sibling = _nodes[parent].Left == leaf ? _nodes[parent].Right : _nodes[parent].Left;
        // The parent's own link must be read before GiveBack reuses it for the chain. The leaf
        // itself is not given back, so Move can insert it again under the same index.
        PutInPlaceOf(parent, sibling);
        GiveBack(parent);
        MendFrom(_nodes[sibling].Parent);
    }

    private void PutInPlaceOf(int old, int node)
    {
        var parent = _nodes[old].Parent;
        _nodes[node].Parent = parent;
        if (parent == None) _root = node;
        else if (_nodes[parent].Left == old) _nodes[parent].Left = node;
        else _nodes[parent].Right = node;
    }

    private void SetChildren(int parent, int left, int right)
    {
        _nodes[parent].Left = left;
        _nodes[parent].Right = right;
        _nodes[left].Parent = parent;
        _nodes[right].Parent = parent;
    }

    private void MendFrom(int index)
    {
        while (index != None)
        {
            // Rotate reads only what lies below this node, so the node's own box can wait for
            // Refit, which then sees the swapped children.
            Rotate(index);
            Refit(index);
            index = _nodes[index].Parent;
        }
    }

    private void Refit(int index)
    {
        ref var node = ref _nodes[index];
        ref var left = ref _nodes[node.Left];
        ref var right = ref _nodes[node.Right];
        node.Bounds = Bounds.Union(left.Bounds, right.Bounds);
        node.Layers = left.Layers | right.Layers;
        node.Height = 1 + Math.Max(left.Height, right.Height);
    }

    /// <summary>Swaps a child with a grandchild of the other side where that gains most.</summary>
    private void Rotate(int index)
    {
        var left = _nodes[index].Left;
        var right = _nodes[index].Right;
        var best = default(Swap);
        ConsiderSwaps(left, right, ref best);
        ConsiderSwaps(right, left, ref best);
        if (best.Gain == 0) return;

        SetChildren(index, best.Grandchild, best.Other);
        SetChildren(best.Other, best.Child, best.Staying);
        // Its box and height must be right before MendFrom refits the node above from them.
        Refit(best.Other);
    }

    private void ConsiderSwaps(int child, int other, ref Swap best)
    {
        ref var node = ref _nodes[other];
        if (node.IsLeaf) return;

        Consider(new Swap(child, other, Grandchild: node.Left, Staying: node.Right), ref best);
        Consider(new Swap(child, other, Grandchild: node.Right, Staying: node.Left), ref best);
    }

    private void Consider(Swap swap, ref Swap best)
    {
        const float leastGain = 1e-4f;

        var surface = Bounds.Union(_nodes[swap.Child].Bounds, _nodes[swap.Staying].Bounds).HalfSurface;
        // The node above holds the same leaves either way, so only the box of Other counts: from
        // 10 down to 7 is a gain of 3.
        var gain = _nodes[swap.Other].Bounds.HalfSurface - surface;
        var leansTooFar = _nodes[swap.Grandchild].Height - _nodes[swap.Child].Height > MaxLean;
        // Heights of 43 and 2 differ by 41, so this swap beats any gain in surface and lifts the
        // deeper branch by one level.
        if (leansTooFar) gain = float.MaxValue;

        if (gain > leastGain && gain > best.Gain) best = swap with { Gain = gain };
    }

    private readonly record struct Swap(int Child, int Other, int Grandchild, int Staying, float Gain = 0);
}
