using HelperSystems.DooberSystem;

namespace Game;

/// <summary>A currency balance has changed.</summary>
public sealed record CurrencyChangedSignal(CurrencyType CurrencyType, long FinalValue, long Diff)
{
    public long PrevValue => FinalValue - Diff;
}

/// <summary>A shard balance has changed.</summary>
public sealed record ShardBalanceChangedSignal(string ShardId, int FinalValue, int Diff)
{
    public int PrevValue => FinalValue - Diff;
}

/// <summary>Asks the screen to flash for so many seconds.</summary>
public sealed record RequestScreenFlashSignal(float Duration);

/// <summary>An object has been placed on the base's grid.</summary>
public sealed record GridObjectSpawnedSignal(string Identifier, SceneObject Instance);

/// <summary>The signals of the flow of the game.</summary>
public static class GameFlowSignals
{
    public static void DeclareSignals(Container container)
    {
        container.DeclareSignal<SceneChangedSignal>();
        container.DeclareSignal<CurrencyChangedSignal>();
        container.DeclareSignal<ShardBalanceChangedSignal>();
        container.DeclareSignal<SendRewardDoobersSignal>();
        container.DeclareSignal<SendGenericDooberSignal>();
        container.DeclareSignal<WillSendDoobersSignal>();
        container.DeclareSignal<DoobersReceivedSignal>();
        container.DeclareSignal<RequestScreenFlashSignal>();
        container.DeclareSignal<GridObjectSpawnedSignal>();
    }
}
