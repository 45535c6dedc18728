namespace Zentar.ZentarKitIntegration;

/// <summary>Declares the signals that every scene can fire and subscribe to.</summary>
public static class ProjectSignals
{
    public static void DeclareSignals(Container container)
    {
        ZKAdsManager.DeclareSignals(container);
        GameFlowSignals.DeclareSignals(container);
        BaseSignals.DeclareSignals(container);
        GameplaySignals.DeclareSignals(container);
        container.DeclareSignal<EnqueueActionRequestSignal>();
    }
}
