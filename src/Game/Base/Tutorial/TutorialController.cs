namespace Grimhold.Base;

/// <summary>Stand-in for the base's tutorial: it never shows its hand.</summary>
public sealed class TutorialController : SceneComponent
{
    public static event Action<bool>? OnTutorialBrainHandEvent
    {
        add { }
        remove { }
    }
}
