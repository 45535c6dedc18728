namespace Grimhold.Engine.Collision;

/// <summary>The collision matrix of the 32 layers. At first every layer meets every other.</summary>
public sealed class LayerTable
{
    public const uint All = uint.MaxValue;

    private const int Count = 32;

    private readonly uint[] _meets = new uint[Count];

    /// <summary>Layers of colliders that meet this layer by an exception of their own.</summary>
    private readonly uint[] _invited = new uint[Count];

    internal LayerTable() => Array.Fill(_meets, All);

    public bool this[int a, int b]
    {
        get => (_meets[a] & Mask(b)) != 0;
        set
        {
            _meets[a] = value ? _meets[a] | Mask(b) : _meets[a] & ~Mask(b);
            _meets[b] = value ? _meets[b] | Mask(a) : _meets[b] & ~Mask(a);
        }
    }

    /// <summary>The layer as a set of one, for queries: <c>Mask(Wall) | Mask(Enemy)</c>.</summary>
    public static uint Mask(int layer) => 1u << layer;

    /// <summary>An exception that says no wins over everything, one that says yes over the table.</summary>
    internal bool Meet(in ColliderData a, in ColliderData b)
    {
        var refused = (a.NeverMeets & b.LayerMask) | (b.NeverMeets & a.LayerMask);
        var agreed = ((_meets[a.Layer] | a.AlsoMeets) & b.LayerMask) | (b.AlsoMeets & a.LayerMask);
        return refused == 0 && agreed != 0;
    }

    /// <summary>Every layer that may hold something that meets the collider.</summary>
    internal uint MayMeet(in ColliderData collider) =>
        _meets[collider.Layer] | _invited[collider.Layer] | collider.AlsoMeets;

    internal void Invite(in ColliderData collider)
    {
        for (var rest = collider.AlsoMeets; rest != 0; rest &= rest - 1)
        {
            _invited[BitOperations.TrailingZeroCount(rest)] |= collider.LayerMask;
        }
    }
}
