namespace Grimhold.Gameplay;

/// <summary>A goal of one step, remembered for each world.</summary>
public sealed class Quest : SceneComponent
{
    /// <summary>With the world's name, its save key.</summary>
    [Authored] public string key = "";

    /// <summary>Seconds of game time before it loads.</summary>
    [Authored] public float initDelay;

    /// <summary>Its completion is not saved.</summary>
    [Authored] public bool isOneTime;

    /// <summary>It completes by itself when all of these and of <see cref="reqStepQuests"/> are complete.</summary>
    [Authored] public Quest[] reqQuests = [];

    [Authored] public StepsQuest[] reqStepQuests = [];
    [Authored] public readonly WiredEvent onNotCompleteOnStart = new();
    [Authored] public readonly WiredEvent onCompleteOnStart = new();

    /// <summary>
    /// What happens on completion. It calls back when it is over, which raises <see cref="onComplete"/>.
    /// </summary>
    [Authored] public readonly CallbackEvent onCompleteAction = new();

    [Authored] public readonly WiredEvent onComplete = new();

    public bool isComplete;

    public bool inited { get; private set; }

    private static CoreGameplayDataContainer Saved => GameModeController.SaveData;

    private string SaveKey => key + this.WorldName;

    public void Init() => InitAsync().Forget();

    public void OnComplete()
    {
        if (isComplete || Saved.IsQuestComplete(SaveKey)) return;

        isComplete = true;
        if (!isOneTime) Saved.SetQuestState(SaveKey, true);
        onCompleteAction.Invoke(onComplete.Invoke);
        DataManager.Instance.SaveNextFrame(localOnly: false);
    }

    public void ResetData()
    {
        Saved.SetQuestState(SaveKey, false);
        isComplete = false;
        DataManager.Instance.SaveNextFrame(localOnly: true);
    }

    public void LoadQuestOpen()
    {
        if (PlayerPrefsHelper.TryMigratePrefsBoolOut(SaveKey, out var legacy))
        {
            Saved.SetQuestState(SaveKey, legacy);
            DataManager.Instance.SaveNextFrame(localOnly: true);
        }

        isComplete |= Saved.IsQuestComplete(SaveKey);
    }

    public void InitComplete() => (isComplete ? onCompleteOnStart : onNotCompleteOnStart).Invoke();

    public void CheckReqQuests()
    {
        foreach (var quest in reqQuests) quest.onComplete.Add(OnReqQuestComplete);
        foreach (var quest in reqStepQuests) quest.onComplete.Add(OnReqQuestComplete);
        OnReqQuestComplete();
    }

    public void OnReqQuestComplete()
    {
        if (reqQuests.All(quest => quest.isComplete) && reqStepQuests.All(quest => quest.isComplete)) OnComplete();
    }

    // A task rather than a routine: a quest in a closed room loads too.
    private async Task InitAsync()
    {
        if (initDelay > 0) await Wait.Seconds(initDelay, LifeToken);

        LoadQuestOpen();
        InitComplete();
        if (!isComplete && reqQuests.Length + reqStepQuests.Length > 0)
        {
            await Wait.Until(
                () => reqQuests.All(quest => quest.inited) && reqStepQuests.All(quest => quest.inited), LifeToken);
            CheckReqQuests();
        }

        inited = true;
    }
}
