namespace Grimhold.Engine;

/// <summary>Fades an element with all below it, and decides whether they react to the pointer.</summary>
public sealed class Group : Element
{
    /// <summary>Opacity from 0 to 1. It does not affect what catches input.</summary>
    [Authored] public float Alpha = 1;

    /// <summary>When off, the controls below raise nothing and still cover what lies behind them.</summary>
    [Authored] public bool Interactable = true;

    /// <summary>When off, presses pass through.</summary>
    [Authored] public bool CatchesInput = true;

    [Authored] public bool IgnoresGroupsAbove;

    /// <summary>Whether the groups at and above an object leave it interactable.</summary>
    public static bool Allow(SceneObject element)
    {
        for (var above = element; above is not null; above = above.Parent)
        {
            if (above.Get<Group>() is not { Enabled: true } group) continue;
            if (!group.Interactable || group.IgnoresGroupsAbove) return group.Interactable;
        }

        return true;
    }
}
