namespace ZentarKitIntegration.Load;

/// <summary>Lifts what stands at the bottom of the screen.</summary>
public sealed class DynamicSafeAreaConfig
{
    public bool IsEnabled;

    /// <summary>How far, in canvas units.</summary>
    public float Offset = 100;
}
