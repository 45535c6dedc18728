namespace Corvane.UIFramework;

/// <summary>A screen as its layer sees it. Features derive from <see cref="UIScreen{TProps}"/>.</summary>
public abstract class UIScreenBase : SceneComponent
{
    /// <summary>Real seconds before anything that comes up under a busy finger takes its answer.</summary>
    public const float TimeToRead = 1;

    /// <summary>Without one the screen opens and closes inside the call.</summary>
    [Authored] public UITransition? transition;

    /// <summary>The colour and depth of the dimming behind it.</summary>
    [Authored] public Color backgroundColor = new(0, 0.02f, 0.02f, 0.72f);

    public Action<OnScreenEvent, UIScreenBase>? OnScreenEvent;

    internal Action<Type>? CloseRequest;

    protected ScreenState _screenState = ScreenState.Closed;

    public virtual ScreenType ScreenType => ScreenType.Panel;

    /// <summary>Whether a popup layer dims and blocks what lies behind the screen.</summary>
    public virtual bool ShowBackground => true;

    public virtual Color BackgroundColor => backgroundColor;

    /// <summary>Opening or opened: on screen and not yet asked to close.</summary>
    public bool IsStaying => GetState() is ScreenState.Opening or ScreenState.Opened;

    /// <summary>
    /// Waits for some real seconds, and longer while the player taps on without a pause: he has not looked up yet.
    /// </summary>
    public static IEnumerator<Wait> Reading(float seconds = TimeToRead)
    {
        for (var end = Time.Real.Seconds + seconds; Time.Real.Seconds < end;)
        {
            yield return Wait.NextFrame();

            // Presses are refused at first if the thumb was steering, but they do tell that it goes on.
            if (Input.Pointer.WentDown || Input.IsRefusing)
                end = Math.Max(end, Time.Real.Seconds + Pointers.DoubleClickSeconds);
        }
    }

    public abstract ScreenState GetState();

    /// <summary>What close buttons call.</summary>
    public void UI_Close() => CloseRequest?.Invoke(GetType());

    /// <summary>Leaves out the closing animation, during which the screen could not be opened again.</summary>
    public void CloseAtOnce()
    {
        UI_Close();
        transition?.Abort();
    }

    /// <summary>
    /// Holds these buttons for some real seconds, since a finger that was busy when the screen appeared must not answer it.
    /// </summary>
    protected void GiveTimeToRead(float seconds, params Button[] answers) => Hold(seconds, isFree =>
    {
        foreach (var button in answers) button.Interactable = isFree;
    });

    /// <summary>
    /// The same for a screen that opens by itself, when a tap was most likely meant for what lay there: the fight, or the
    /// price that the player could pay until now.
    /// </summary>
    protected void GiveTimeToRead(Group answers) => Hold(TimeToRead, isFree => answers.Interactable = isFree);

    internal abstract void InitScreen();

    internal abstract void Open(ScreenPropertiesBase? props, Action? onTransitionCompleteCallback);

    internal abstract void Close(Action? onTransitionCompleteCallback);

    private void Hold(float seconds, Action<bool> free)
    {
        free(seconds <= 0);

        // A routine and not a tween, since a scene load would stop that and leave the screen without an answer.
        if (seconds > 0) Run(Release());

        IEnumerator<Wait> Release()
        {
            yield return Wait.For(Reading(seconds));
            free(true);
        }
    }
}
