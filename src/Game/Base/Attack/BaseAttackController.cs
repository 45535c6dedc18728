namespace Grimhold.Base;

/// <summary>Stand-in for attacks on other players' bases: none is ever under way.</summary>
public static class BaseAttackController
{
    static BaseAttackController() => Statics.OnReset(HandleBaseMode);

    public static bool IsInvasionState { get; set; }

    /// <summary>The player goes home, which ends any invasion.</summary>
    public static void HandleBaseMode() => IsInvasionState = false;
}
