/*
 * Keeps the tutorial's progress in the saved BaseTutorialData and tells listeners about it through
 * static events. SetTutorialIndex stores a step and announces it, and CompleteTutorial sets the
 * flag that makes the getters report the end. The saved index survives a restart, while
 * _lastTutorialStep lives in memory and decides whether a previous step has to be reported as
 * finished.
 */
using Gameplay.GridSystemAdapter.Save.Data.Base;

namespace Grimhold.Base;

/// <summary>Reads and advances the base's tutorial: the brain, the first opponent, the raid, the defence.</summary>
public static class BaseTutorialSave
{
    public const int TutorialInGameStateIndex = 2;
    public const int StepCount = 4;

    private const int NoStep = -1;
    private const int LastStage = 4;

    /// <summary>The step that was last announced since the program started.</summary>
    private static int _lastTutorialStep = NoStep;

    static BaseTutorialSave() => Statics.OnReset(() =>
    {
        (OnStepStarted, OnStepFinished, OnTutorialFinished) = (null, null, null);
        _lastTutorialStep = NoStep;
    });

    public static event Action<int>? OnStepStarted;

    public static event Action<int>? OnStepFinished;

    public static event Action? OnTutorialFinished;

    private static BaseTutorialData Data => DataManager.Instance.Get<BaseTutorialData>();

    public static bool IsTutorialComplete() => Data.IsTutorialComplete;

    /// <summary>From 0 to <see cref="StepCount"/>, whatever a damaged record says.</summary>
    public static int GetTutorialIndex() =>
        IsTutorialComplete() ? StepCount : Math.Clamp(Data.TutorialIndex, 0, StepCount);

    public static bool IsInGameTutorial() => GetTutorialIndex() == TutorialInGameStateIndex;

    public static bool IsInGameTutorialComplete() => GetTutorialIndex() > TutorialInGameStateIndex;

    public static bool IsBaseButtonShown() => Data.IsBaseButtonShown || IsTutorialComplete();

    public static void SetBaseButtonAsShown() => Data.IsBaseButtonShown = true;

    public static int GetLastTutorialInternalIndex() => Math.Clamp(Data.LastTutorialStep, 0, LastStage);

    public static void SetLastTutorialInternalIndex(int index) => Data.LastTutorialStep = index;

    public static void SetTutorialIndex(int index)
    {
        // The first announcement of a run finishes nothing, and neither does repeating the same
        // step. Going from 1 to 2 raises finished with 1, then started with 2; the finish handlers
        // still read the old saved index.
        if (_lastTutorialStep != NoStep && _lastTutorialStep != index) OnStepFinished?.Invoke(_lastTutorialStep);

        Data.TutorialIndex = _lastTutorialStep = index;
        OnStepStarted?.Invoke(index);
    }

    /// <summary>Begins the first step for a player who reaches his base without the introduction outside it.</summary>
    public static void BeginUnlessIntroduced()
    {
        if (_lastTutorialStep == NoStep && !IsBaseButtonShown() && GetTutorialIndex() == 0) SetTutorialIndex(0);
    }

    public static void HandleFinishInvasion()
    {
        // The step moves from 2 to 3 below, so a second call for the same raid ends here.
        if (!IsInGameTutorial()) return;

        SetTutorialIndex(TutorialInGameStateIndex + 1);
        SetBaseButtonAsShown();
    }

    public static void CompleteTutorial()
    {
        Data.IsTutorialComplete = true;
        OnTutorialFinished?.Invoke();
    }

    public static void CompleteAll()
    {
        SetBaseButtonAsShown();
        // Listeners get 4 as a started step, one past the last real index of 3.
        SetTutorialIndex(StepCount);
        SetLastTutorialInternalIndex(LastStage);
        CompleteTutorial();
    }
}
