namespace Grimhold.Gameplay;

/// <summary>
/// Loot that is the player's already, while something still shows how it reaches him: coins that spill from a chest, a
/// piece that flies to him. It lies in his saved wallet from the start, and only the balance that he sees waits for it.
/// So whatever ends the show, be it a restart or a power cut, loses nothing.
/// </summary>
public sealed class LootDelivery
{
    private readonly LootContainer _container;
    private readonly LootType _type;

    /// <summary>Whose wallet it is in. The mode may have changed by the time it arrives.</summary>
    private readonly GameMode _mode;

    private BigInteger _amount;
    private int _pieces;

    internal LootDelivery(LootContainer container, LootType type, GameMode mode, BigInteger amount, int pieces) =>
        (_container, _type, _mode, _amount, _pieces) = (container, type, mode, amount, pieces);

    public bool IsComplete => _amount.IsZero;

    /// <summary>One of its pieces has arrived, or will not be shown any more.</summary>
    public void DeliverPiece()
    {
        if (!IsComplete) Deliver(_amount / Math.Max(_pieces--, 1));
    }

    /// <summary>All that is still on its way arrives now.</summary>
    public void DeliverAll()
    {
        if (!IsComplete) Deliver(_amount);
    }

    private void Deliver(BigInteger amount)
    {
        _amount -= amount;
        _container.ReleaseReservedLoot(_type, amount, _mode);
    }
}
