namespace Grimhold.Engine;

public abstract partial class SceneComponent
{
    private bool _isAwake;
    private bool _isOn;

    internal ComponentKind Kind { get; }

    /// <summary>Changes whenever the component's entries in the frame's lists become stale.</summary>
    internal int Ticket { get; private set; }

    /// <summary>Changes whenever its routines end: those that began under another number are over.</summary>
    internal int RoutineRound { get; set; }

    internal void BelongTo(SceneObject owner)
    {
        if (Object is not null) throw new InvalidOperationException($"{this} cannot be added a second time.");

        Object = owner;
        IsGone = owner.IsGone;
    }

    internal void Wake()
    {
        if (_isAwake || IsGone || !Object.IsActive) return;

        _isAwake = true;
        Call(Hook.Wake);
    }

    /// <summary>Runs the enabling or disabling hook if the component's effective state has changed.</summary>
    internal void FollowSwitches()
    {
        if (!_isAwake || IsGone) return;
        if (!Object.IsActive) RoutineRound++;
        if (_isOn == IsActiveAndEnabled) return;

        _isOn = !_isOn;
        Enlist();
        Call(_isOn ? Hook.Enabled : Hook.Disabled);
    }

    internal void Start()
    {
        HasStarted = true;
        Enlist();
        Call(Hook.Started);
    }

    internal void TakeNewPlace()
    {
        Enlist();
        OnMovedInTree();
    }

    internal void Doom()
    {
        IsGone = true;
        Ticket++;
        RoutineRound++;
        OnDoomed();
        Lives.End(_life, this);
    }

    internal void SwitchOffForGood()
    {
        if (!_isOn) return;

        _isOn = false;
        Call(Hook.Disabled);
    }

    internal void CallIfAwake(Hook hook)
    {
        if (_isAwake) Call(hook);
    }

    /// <summary>An error in a hook is that component's alone: it is logged, and the frame goes on.</summary>
    internal void Call(Hook hook)
    {
        if (!Kind.Has(hook)) return;

        try
        {
            switch (hook)
            {
                case Hook.Update: OnUpdate(); break;
                case Hook.LateUpdate: OnLateUpdate(); break;
                case Hook.FixedStep: OnFixedStep(); break;
                case Hook.Wake: OnWake(); break;
                case Hook.Enabled: OnEnabled(); break;
                case Hook.Started: OnStarted(); break;
                case Hook.Disabled: OnDisabled(); break;
                case Hook.Gone: OnGone(); break;
                case Hook.Quit: OnQuit(); break;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
        }
    }

    private void Enlist()
    {
        Ticket++;
        if (_isOn) FrameHooks.Enlist(this);
    }
}
