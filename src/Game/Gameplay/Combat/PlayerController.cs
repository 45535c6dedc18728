namespace Grimhold.Gameplay;

/// <summary>The hero.</summary>
public sealed partial class PlayerController : SceneComponent
{
    /// <summary>The newest hero, or null while there is none.</summary>
    public static PlayerController? instance { get; private set; }

    public bool isControllEnabled = true;

    public void EndInput() { }

    protected override void OnWake() => instance = this;

    protected override void OnGone()
    {
        if (instance == this) instance = null;
    }
}
