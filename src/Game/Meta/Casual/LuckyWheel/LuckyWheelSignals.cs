namespace Grimhold.Meta;

/// <summary>How a spin is paid. The first two turn the regular wheel, the others the premium one.</summary>
public enum LuckyWheelSpinType
{
    Free,
    RV,
    IAP,
    Currency,
}

public enum LuckyWheelType
{
    Regular,
    Premium,
}

/// <summary>The signals of the lucky wheel. A flow lasts from the press of a spin button to its prize.</summary>
public static class LuckyWheelSignals
{
    public static void Install(Container container)
    {
        container.DeclareSignal<LuckyWheelOpenRequestSignal>();
        container.DeclareSignal<LuckyWheelFreeSpinUpdatedSignal>();
        container.DeclareSignal<LuckyWheelSpinPurchasedSignal>();
        container.DeclareSignal<LuckyWheelSpinStartSignal>();
        container.DeclareSignal<LuckyWheelSpinEndedSignal>();
        container.DeclareSignal<LuckyWheelStartFlowSignal>();
        container.DeclareSignal<LuckyWheelEndFlowSignal>();
        container.DeclareSignal<LuckyWheelUnlockLevelUpdatedSignal>();
        container.DeclareSignal<LuckyWheelWidgetToggleVisibilitySignal>();
    }

    public sealed record LuckyWheelOpenRequestSignal;

    /// <summary>A free spin has been taken, or has come back.</summary>
    public sealed record LuckyWheelFreeSpinUpdatedSignal;

    public sealed record LuckyWheelSpinPurchasedSignal(LuckyWheelSpinType SpinType, int Amount);

    /// <summary>Asks a wheel to turn to a segment. It responds with <see cref="LuckyWheelSpinEndedSignal"/>.</summary>
    public sealed record LuckyWheelSpinStartSignal(LuckyWheelType WheelType, int SegmentIndex);

    public sealed record LuckyWheelSpinEndedSignal;

    public sealed record LuckyWheelStartFlowSignal(LuckyWheelSpinType SpinType);

    /// <summary>The prize has been collected, or the purchase has failed.</summary>
    public sealed record LuckyWheelEndFlowSignal;

    /// <summary>Reports the story level at the start of each world.</summary>
    public sealed record LuckyWheelUnlockLevelUpdatedSignal(int Level);

    public sealed record LuckyWheelWidgetToggleVisibilitySignal(bool IsVisible);
}
