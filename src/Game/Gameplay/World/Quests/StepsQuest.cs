namespace Grimhold.Gameplay;

/// <summary>A goal of several steps, which are done one after the other and remembered for each world.</summary>
public sealed class StepsQuest : SceneComponent
{
    /// <summary>With the world's name, its save key.</summary>
    [Authored] public string key = "";

    /// <summary>Seconds of real time before it loads.</summary>
    [Authored] public float initDelay;

    /// <summary>At least one.</summary>
    [Authored] public StepQuestData[] stepQuestDatas = [];

    [Authored] public readonly WiredEvent onNotCompleteOnStart = new();
    [Authored] public readonly WiredEvent onCompleteOnStart = new();
    [Authored] public readonly WiredEvent onComplete = new();

    public bool isComplete;

    public bool inited { get; private set; }

    /// <summary>How many steps are done.</summary>
    public int currStep { get; private set; }

    private static CoreGameplayDataContainer Saved => GameModeController.SaveData;

    private string SaveKey => key + this.WorldName;

    private string StepKey => SaveKey + "_step";

    public void Init() => InitAsync().Forget();

    /// <summary>Completes the next step.</summary>
    public void OnComplete()
    {
        if (isComplete || Saved.IsStepQuestComplete(SaveKey)) return;

        // A step may come in while the world loads, before this quest has loaded its progress.
        currStep = Math.Min(Saved.GetQuestStep(StepKey) + 1, stepQuestDatas.Length);
        isComplete = currStep == stepQuestDatas.Length;
        if (isComplete)
        {
            Saved.SetStepQuestState(SaveKey, true);
            DataManager.Instance.SaveNextFrame(localOnly: false);
        }

        SaveStep();
        PlayCompletedStep();
    }

    /// <summary>For designers: plays the next step's actions without saving it, so the next load undoes it.</summary>
    public void TestCompleteAction()
    {
        if (isComplete) return;

        isComplete = ++currStep == stepQuestDatas.Length;
        PlayCompletedStep();
    }

    public void ResetData()
    {
        Saved.SetStepQuestState(SaveKey, false);
        (isComplete, currStep) = (false, 0);
        SaveStep();
    }

    public void LoadQuestOpen()
    {
        if (PlayerPrefsHelper.TryMigratePrefsBoolOut(SaveKey, out var legacy))
        {
            Saved.SetStepQuestState(SaveKey, legacy);
            DataManager.Instance.SaveNextFrame(localOnly: true);
        }

        isComplete = Saved.IsStepQuestComplete(SaveKey);
    }

    public void LoadStep()
    {
        if (PlayerPrefsHelper.TryMigratePrefsIntOut(StepKey, out var legacy))
        {
            currStep = legacy;
            SaveStep();
        }

        currStep = Math.Clamp(Saved.GetQuestStep(StepKey), 0, stepQuestDatas.Length);
        if (currStep == stepQuestDatas.Length) OnComplete();
    }

    public void SaveStep()
    {
        Saved.SetQuestStep(StepKey, currStep);
        DataManager.Instance.SaveNextFrame(localOnly: true);
    }

    public void InitComplete()
    {
        if (isComplete)
        {
            onCompleteOnStart.Invoke();
            return;
        }

        var done = currStep;
        onNotCompleteOnStart.Invoke();
        foreach (var step in stepQuestDatas.AsSpan(0, done)) step.onCompleteOnStart.Invoke();
        stepQuestDatas[done].onNotCompleteOnStart.Invoke();
    }

    private void PlayCompletedStep() =>
        stepQuestDatas[currStep - 1].onCompleteAction.Invoke(isComplete ? onComplete.Invoke : static () => { });

    private async Task InitAsync()
    {
        if (initDelay > 0) await Wait.RealSeconds(initDelay, LifeToken);

        LoadQuestOpen();
        LoadStep();
        InitComplete();
        inited = true;
    }

    /// <summary>The events of one step.</summary>
    public sealed class StepQuestData
    {
        /// <summary>Raised at load if this is the next step.</summary>
        [Authored] public readonly WiredEvent onNotCompleteOnStart = new();

        /// <summary>Raised when the step is done. That of the last step calls back to end the quest.</summary>
        [Authored] public readonly CallbackEvent onCompleteAction = new();

        /// <summary>Raised at load if the step is done and the quest is not.</summary>
        [Authored] public readonly WiredEvent onCompleteOnStart = new();
    }
}
