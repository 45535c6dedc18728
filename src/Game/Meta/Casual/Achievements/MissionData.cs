using Meta.PiggyRace;
using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>A daily or weekly goal, counted from play events.</summary>
public sealed class MissionData : TaskAsset
{
    /// <summary>Shown when there is no text key.</summary>
    [JsonProperty] public string description = "";

    /// <summary>The key of a text in which {0} stands for the target.</summary>
    [JsonProperty("text")] public string _localizationKey = "";

    /// <summary>What collecting it adds to the period's bar and to the battle pass, from 1 to 100.</summary>
    [JsonProperty] public int missionPoints = 10;

    [JsonProperty] public float target = 100;

    /// <summary>The amounts of all these add up.</summary>
    [JsonProperty] public List<GameEvent> targetEvents = [];

    /// <summary>After a reset it counts what has happened since the program was launched once more.</summary>
    [JsonProperty] public bool reuseSessionValueAfterReset;

    public Sprite? Icon;

    private bool _hasCountedSession;

    /// <summary>Raised on completion and on a reset.</summary>
    public event Action? OnProgressChanged;

    public event Action? OnStateChanged;

    public enum State
    {
        Running = 0,
        Completed = 1,
        Collected = 2,
    }

    public State currentState { get => SaveData.GetState(StateKey); set => SaveData.SetState(StateKey, value); }

    public float currentAdvancementValue
    {
        get => SaveData.GetAdvancementValue(ValueKey);
        set => SaveData.SetAdvancementValue(ValueKey, value);
    }

    private string StateKey => field ??= "MissionData_State_" + uniqueId;

    private string ValueKey => field ??= "MissionData_Value_" + uniqueId;

    /// <summary>Returns the format unchanged if it is not a valid one.</summary>
    public static string SafeFormatString(string format, params object[] args)
    {
        try
        {
            return string.Format(format, args);
        }
        catch (FormatException)
        {
            return format;
        }
    }

    public string GetLocalizedDescription() =>
        _localizationKey == "" ? description : SafeFormatString(LocaHelper.GetText(_localizationKey), target);

    /// <summary>Starts counting, until <see cref="StopCounting"/>.</summary>
    public void Initialize()
    {
        // Older versions kept both in the preferences, under the same keys.
        if (PlayerPrefsHelper.TryMigratePrefsIntToEnumOut<State>(StateKey, out var state)) currentState = state;
        if (PlayerPrefsHelper.TryMigratePrefsFloatOut(ValueKey, out var value)) currentAdvancementValue = value;

        foreach (var gameEvent in targetEvents) GameEventController.instance.Register(gameEvent, OnEventChanged);

        // The counts since launch outlast the scene, and later scenes would find them in the saved value already.
        if (!_hasCountedSession) CountSession();
        _hasCountedSession = true;

        if (currentState != State.Running || currentAdvancementValue < target) return;

        currentState = State.Completed;
        OnStateChanged?.Invoke();
    }

    public void StopCounting()
    {
        foreach (var gameEvent in targetEvents) GameEventController.instance.Unregister(gameEvent, OnEventChanged);
    }

    public void OnEventChanged(GameEvent gameEvent, float value)
    {
        if (currentState != State.Running) return;

        var reached = currentAdvancementValue = MathF.Min(currentAdvancementValue + value, target);
        if (reached < target) return;

        currentState = State.Completed;
        DataManager.Instance.Get<PiggyRaceDataContainer>().TrackingQuestsCompleted++;
        ZKAnalytics.SendDailyWeeklyMissionComplete(uniqueId);
        OnStateChanged?.Invoke();
        OnProgressChanged?.Invoke();
    }

    public void Collect()
    {
        if (currentState != State.Completed) return;

        currentState = State.Collected;
        ZKAnalytics.SendDailyWeeklyMissionCollect(uniqueId);
        OnStateChanged?.Invoke();
    }

    public void Reset()
    {
        (currentState, currentAdvancementValue) = (State.Running, 0);
        if (reuseSessionValueAfterReset) CountSession();

        OnStateChanged?.Invoke();
        OnProgressChanged?.Invoke();
    }

    private void CountSession()
    {
        foreach (var gameEvent in targetEvents)
            OnEventChanged(gameEvent, GameEventController.instance.GetSessionValue(gameEvent));
    }
}
