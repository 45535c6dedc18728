using ScreenEvent = Corvane.UIFramework.OnScreenEvent;

namespace Corvane.UIFramework;

/// <summary>A screen that needs no inputs of its own.</summary>
public abstract class UIScreen : UIScreen<ScreenPropertiesBase>;

/// <summary>
/// The base of every screen: override the hooks and read <see cref="Properties"/>. A hook or callback that fails is
/// logged and the screen goes on, since one stuck halfway would block all input.
/// </summary>
public abstract class UIScreen<TProps> : UIScreenBase, IScreen where TProps : ScreenPropertiesBase
{
    /// <summary>The properties of the latest opening that passed any.</summary>
    public TProps Properties { get; protected set; } = null!;

    public ScreenPropertiesBase? PropertiesBase => Properties;

    public sealed override ScreenState GetState() => _screenState;

    protected virtual void OnCreated() { }

    protected virtual void OnOpening() { }

    protected virtual void OnOpened() { }

    protected virtual void OnClosing() { }

    protected virtual void OnClosed() { }

    protected virtual void OnDestroyed() { }

    protected sealed override void OnGone() => Raise(ScreenEvent.Destoryed, OnDestroyed);

    internal sealed override void InitScreen() => Tell(OnCreated);

    internal sealed override void Open(ScreenPropertiesBase? props, Action? onTransitionCompleteCallback)
    {
        if (props is not (null or TProps))
        {
            var mismatch = $"{props.GetType().FullName} instead of {typeof(TProps).FullName}";
            GameLog.LogError(UIFrame.LogTag, $"Properties passed have wrong type! ({mismatch})", this);
            return;
        }

        if (props is TProps given) Properties = given;
        if (_screenState != ScreenState.Closed)
        {
            GameLog.LogWarning(UIFrame.LogTag, $"Screen is already visible, can not open: {GetType().FullName}", this);
            return;
        }

        Object.SetActive(true);
        _screenState = ScreenState.Opening;
        Raise(ScreenEvent.Opening, OnOpening);

        // A screen may find in its hook that it has nothing to show, and be on its way out already.
        if (_screenState != ScreenState.Opening) return;

        DoAnimation(() => CompleteOpening(props, onTransitionCompleteCallback), isOpeningAnimation: true);
    }

    internal sealed override void Close(Action? onTransitionCompleteCallback)
    {
        if (!IsStaying)
        {
            GameLog.LogWarning(UIFrame.LogTag, $"Screen is not visible, can not close: {GetType().FullName}", this);
            return;
        }

        _screenState = ScreenState.Closing;
        Raise(ScreenEvent.Closing, OnClosing);
        DoAnimation(() => CompleteClosing(onTransitionCompleteCallback), isOpeningAnimation: false);
    }

    private void DoAnimation(Action callWhenFinished, bool isOpeningAnimation)
    {
        if (transition is null)
        {
            callWhenFinished();
            return;
        }

        transition.Abort();
        if (isOpeningAnimation) transition.AnimateOpen(Transform, callWhenFinished);
        else transition.AnimateClose(Transform, callWhenFinished);
    }

    private void CompleteOpening(ScreenPropertiesBase? props, Action? onComplete)
    {
        // A close that cuts the opening short still reports it, but the screen stays a closing one.
        if (_screenState == ScreenState.Opening) _screenState = ScreenState.Opened;
        Raise(ScreenEvent.Opened, OnOpened);
        Tell(props?.OnOpened);
        onComplete?.Invoke();
    }

    private void CompleteClosing(Action? onComplete)
    {
        // A listener may open the screen again, with other properties.
        var closedWith = PropertiesBase;
        Object.SetActive(false);
        _screenState = ScreenState.Closed;
        Raise(ScreenEvent.Closed, OnClosed);
        Tell(closedWith?.OnClosed);
        onComplete?.Invoke();
    }

    private void Raise(ScreenEvent screenEvent, Action hook)
    {
        OnScreenEvent?.Invoke(screenEvent, this);
        Tell(hook);
    }

    private void Tell(Action? call)
    {
        if (call is not null) Log.Guard(call, this);
    }
}
