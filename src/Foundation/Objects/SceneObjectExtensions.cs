namespace Util.Extensions;

/// <summary>Restarts objects.</summary>
public static class SceneObjectExtensions
{
    /// <summary>Switches the object off and on, so that its effects and animations begin anew.</summary>
    public static void Reset(this SceneObject target) => target.Restart();
}
