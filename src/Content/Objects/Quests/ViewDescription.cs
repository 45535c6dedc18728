namespace Grimhold.Content;

/// <summary>
/// Has the camera look at its spot for a moment, to show what the hero's action has changed elsewhere.
/// </summary>
public sealed class ViewDescription : ObjectDescription
{
    public override void Build(ObjectSite site)
    {
        var view = site.Root.AddChild("View", active: false);
        view.Add(new ViewPoint { Follow = site.Root.Transform, BlendTime = 0.6f });
        view.Add(new ViewWithHero { sight = Bounds.Around(default, 3) });
        var glance =
            site.Root.Add(new Glance { Focuser = site.Root.Add(new CameraFocuser { focusVirtualCam = view }) });
        site.Takes("look", glance, it => it.Look());
    }
}

/// <summary>A short look of the camera, during which nothing hurts the hero.</summary>
internal sealed class Glance : SceneComponent
{
    private const float LookTime = 1.8f;
    private const float ReturnTime = 0.8f;

    [Authored] public CameraFocuser Focuser = null!;

    private bool _isLooking;

    public void Look()
    {
        if (Object.IsActive && !_isLooking && !GameController.isOnLoading) Run(Watch());
    }

    protected override void OnDisabled() => End();

    private IEnumerator<Wait> Watch()
    {
        _isLooking = true;
        PlayerHealth.instance.Protect(this);
        Focuser.BeginFocus();
        yield return Wait.Seconds(LookTime);

        Focuser.StopFocus();
        yield return Wait.Seconds(ReturnTime);

        End();
    }

    private void End()
    {
        if (_isLooking) PlayerHealth.instance?.Unprotect(this);
        _isLooking = false;
    }
}
