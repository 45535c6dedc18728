namespace Grimhold.Gameplay;

/// <summary>Sits on the hero's collider and tells action areas and help arrows that he has come.</summary>
public sealed class ActionAreaAgent : SceneComponent
{
    private readonly List<ActionArea> _entered = [];

    public void OnEnter(ActionArea area)
    {
        _entered.Remove(area);
        _entered.Add(area);
        area.OnEnter();
    }

    public void OnExit(ActionArea area)
    {
        if (_entered.Remove(area)) area.OnExit();
    }

    /// <summary>Called at the hero's death, so that no area keeps filling under his body.</summary>
    public void LeaveAll()
    {
        while (_entered is [.., var area]) OnExit(area);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (HeroExposure.IsSpirit) return;

        if (AreaOf(other) is { } area) OnEnter(area);
        else other.Get<HelpArrow>()?.OnEnter.Invoke();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (AreaOf(other) is { } area) OnExit(area);
    }

    private static ActionArea? AreaOf(Collider trigger) =>
        trigger.Object.Tag == Tags.ActionArea ? trigger.FindAbove<ActionArea>() : null;
}
