namespace HelperSystems.InitializationSystem;

/// <summary>Makes the start of the SDK the first init source. A start that failed counts as finished too.</summary>
public sealed class ZentarKitInitWrapper : IRequireInit, IInitializable
{
    public bool InitFinished { get; private set; }

    public void Initialize() => ZentarKit.SubscribeOnInitFinishedEvent(OnZentarKitInitFinished);

    private void OnZentarKitInitFinished(bool succeeded)
    {
        ZentarKit.UnSubscribeOnInitFinishedEvent(OnZentarKitInitFinished);
        InitFinished = true;
    }
}
