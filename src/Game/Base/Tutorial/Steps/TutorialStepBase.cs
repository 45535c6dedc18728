namespace Grimhold.Base;

/// <summary>A step of the tutorial. Its waits end with the scene, and the panels that it has opened close.</summary>
public abstract class TutorialStepBase : SceneComponent
{
    /// <summary>Its place in the controller's list.</summary>
    [Authored] public int tutorialIndex;

    [Inject] protected readonly UIManager _uiManager = null!;

    private readonly HashSet<Type> _panels = [];
    private CancellationTokenSource? _stepCts;

    /// <summary>Raised with the step's index.</summary>
    public event Action<int>? OnComplete;

    protected CancellationToken Token => _stepCts!.Token;

    public void ProcessTutorialStep()
    {
        _stepCts?.Cancel();
        _stepCts = new CancellationTokenSource();
        ProcessTutorialStepInternal().Forget();
    }

    protected virtual Task ProcessTutorialStepInternal() => Task.CompletedTask;

    protected void CompleteTutorial() => OnComplete?.Invoke(tutorialIndex);

    protected override void OnGone()
    {
        _stepCts?.Cancel();
        foreach (var panel in _panels) _uiManager.TryClose(panel);
    }

    /// <summary>Keeps away what opens by itself, until it is removed or the scene ends.</summary>
    protected ScreenOwner TakeScreen() => Object.Add<ScreenOwner>();

    protected TPanel Open<TPanel>() where TPanel : class, IScreen
    {
        _panels.Add(typeof(TPanel));
        return _uiManager.TryOpen<TPanel>()!;
    }

    /// <summary>Shows a panel until its button is pressed.</summary>
    protected async Task Explain<TPanel>() where TPanel : class, ITutorialPanel
    {
        await WhenRaised(Open<TPanel>().ContinueButton.OnClick);
        _uiManager.TryClose<TPanel>();
    }

    protected async Task WhenRaised(WiredEvent source)
    {
        var isRaised = false;
        var note = () => { isRaised = true; };
        source.Add(note);
        try
        {
            await Wait.Until(() => isRaised, Token);
        }
        finally
        {
            source.Remove(note);
        }
    }

    /// <summary>Waits for the player to open a screen, which from then on closes with the step's own.</summary>
    protected async Task<TScreen> WhenOpen<TScreen>() where TScreen : class, IScreen
    {
        await Wait.Until(() => _uiManager.IsOpen<TScreen>(), Token);
        _panels.Add(typeof(TScreen));
        return _uiManager.GetScreen<TScreen>()!;
    }

    /// <summary>Waits for the loading cover to go, and for the popups of a scene's start to be answered.</summary>
    protected Wait WhenScreenIsFree() => Wait.Until(() => _uiManager.InitFinished && ScreenOwner.IsTurnFree, Token);
}

/// <summary>Holds the place of a step that runs in another world.</summary>
public sealed class TutorialStepPlaceHolder : TutorialStepBase;
