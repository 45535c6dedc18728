namespace Grimhold.Base;

/// <summary>Marks the pad that the tutorial leads to, and points there from the window's edge.</summary>
public sealed class TutorialArrow : IndicatorBuilding
{
    [Authored] public Sprite Icon = null!;

    protected override string IndicatorId => Object.Name;

    protected override Sprite IndicatorIcon => Icon;

    protected override bool IsWaiting() => Object.IsActive;
}
