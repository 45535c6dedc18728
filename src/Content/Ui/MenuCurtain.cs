namespace Grimhold.Content;

/// <summary>Lets the curtain behind a menu fade in and out with it.</summary>
public sealed class MenuCurtain : SceneComponent
{
    [Authored] public UIMenu Menu = null!;

    /// <summary>The length of a whole fade, in real time.</summary>
    [Authored] public float Seconds;

    private Group _group = null!;

    protected override void OnWake() => _group = Object.GetOrAdd<Group>();

    protected override void OnEnabled() => _group.Alpha = 0;

    protected override void OnUpdate() =>
        _group.Alpha =
            Mathf.MoveTowards(_group.Alpha, Menu.state == UIMenu.State.Open ? 1 : 0, Time.RealDelta / Seconds);
}
