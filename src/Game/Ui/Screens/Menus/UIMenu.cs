namespace Grimhold.Ui;

/// <summary>
/// A panel of the scene that is shown by switching its object on, in its turn or over everything else.
/// </summary>
public sealed class UIMenu : SceneComponent
{
    public const string CloseTrigger = "Close";

    /// <summary>Plays the closing clip; without one it is the animator of the same object, if there is any.</summary>
    [Authored] public Animator? anims;

    /// <summary>The world stands still while the panel is shown.</summary>
    [Authored] public bool pause;

    /// <summary>Seconds of real time for which a panel with a group ignores presses after it appears.</summary>
    [Authored] public float InputDelay;

    private bool _isClosing;

    public enum State
    {
        Open,
        Closed,
    }

    /// <summary>It stays open when the object is switched off from outside.</summary>
    public State state { get; private set; } = State.Closed;

    public bool isActive { get; private set; }

    /// <summary>Builds what the panel shows. Null once that is done, and for a panel that came complete.</summary>
    public Action<UIMenu>? Contents { get; set; }

    /// <summary>Builds the contents unless they exist. A controller calls it before it writes to their views.</summary>
    public void Build()
    {
        if (Contents is not { } fill) return;

        Contents = null;
        fill(this);
        Object.Scene!.Container.Inject(Object);
    }

    /// <param name="over">Shows it at once, on top of any other, in place of queueing it.</param>
    public void Open(bool over = false)
    {
        if (state == State.Open) return;

        Build();

        // The rest of a closing would otherwise switch off the panel that has just been asked for.
        if (_isClosing) Object.SetActive(false);
        state = State.Open;
        MenusQueueController.instance.AddMenu(Object, over);
    }

    /// <summary>A panel that is still waiting keeps its place in the queue: see <see cref="CloseFast"/>.</summary>
    public void Close()
    {
        if (state == State.Closed) return;

        state = State.Closed;
        if (IsActiveAndEnabled && PlayClosingClip() is > 0 and var length) Run(HideAfter(length));
        else Object.SetActive(false);
    }

    /// <summary>Takes it out of the queue. A panel that is on screen stays there.</summary>
    public void CloseFast()
    {
        state = State.Closed;
        MenusQueueController.instance.RemoveMenu(Object);
    }

    protected override void OnEnabled()
    {
        if (pause) TimeManager.Pause(this);
        (isActive, state) = (true, State.Open);
        if (InputDelay <= 0 || !RemoteConfigLoader.BaseSystemConfig.IsEnable || Get<Group>() is not { } group) return;

        group.Interactable = false;
        Tween.Delay(InputDelay, () => group.Interactable = true).InRealTime().EndWith(group);
    }

    protected override void OnStarted() => anims ??= Get<Animator>();

    protected override void OnDisabled()
    {
        TimeManager.Unpause(this);
        Input.Unblock(this);
        (isActive, _isClosing) = (false, false);
    }

    /// <summary>Returns its length in seconds, 0 if there is none.</summary>
    private float PlayClosingClip()
    {
        if (anims is null) return 0;

        var before = anims.Current().Name;
        anims.InRealTime = true;
        anims.Trigger(CloseTrigger);
        return anims.Current().Name == before ? 0 : anims.Current().Length;
    }

    private IEnumerator<Wait> HideAfter(float seconds)
    {
        // Otherwise a quick second press would answer the panel twice.
        Input.Block(this);
        _isClosing = true;
        yield return Wait.RealSeconds(seconds);
        Object.SetActive(false);
    }
}
