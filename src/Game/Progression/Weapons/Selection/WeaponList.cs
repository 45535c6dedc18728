namespace Grimhold.Progression;

/// <summary>What the folding lists of weapons, in the worlds and at home, have in common.</summary>
internal static class WeaponList
{
    /// <summary>Seconds of real time for new bars to find their places before the list scrolls.</summary>
    public const float FocusDelay = 0.1f;

    /// <param name="list">Has the triggers "Open" and "Close".</param>
    /// <param name="arrow">Mirrored while the list is open.</param>
    public static void Fold(Animator list, Transform arrow, bool open)
    {
        list.ResetTrigger(open ? "Close" : "Open");
        list.Trigger(open ? "Open" : "Close");
        arrow.LocalScale = new Vector3(open ? -1 : 1, 1, 1);
    }

    /// <summary>Brings the bar of a weapon into view, if the list has one.</summary>
    public static void ScrollTo(WeaponType weapon, List<WeaponSelectorBar> bars, ScrollView list)
    {
        var shown = bars.FindAll(bar => bar.Object.IsActiveSelf);
        var index = shown.FindIndex(bar => bar.weaponData.weaponType == weapon);
        if (index >= 0 && shown.Count > 1) list.HorizontalPosition = (float)index / (shown.Count - 1);
    }
}
