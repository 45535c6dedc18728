using Newtonsoft.Json;
using R3;

namespace Meta.PiggyRace;

/// <summary>The race that the player has joined.</summary>
public sealed class PiggyRaceDataContainer : DataContainer
{
    [JsonProperty("player_score")] private readonly ReactiveProperty<int> _playerScore = new();
    [JsonProperty("joined_start_time")] private DateTime _joinedStartTime;

    public int PlayerScore
    {
        get => _playerScore.Value;
        set
        {
            _playerScore.Value = value;
            SetDirty();
        }
    }

    public ReadOnlyReactiveProperty<int> PlayerScoreReactive => _playerScore;

    /// <summary>The local time at which the current or last race began; the minimum date if there was none.</summary>
    public DateTime JoinedStartTime { get => _joinedStartTime; set => Set(ref _joinedStartTime, value); }

    /// <summary>Daily and weekly missions completed since the player joined.</summary>
    [JsonProperty("tracking_quests_completed")]
    public int TrackingQuestsCompleted { get; set => Set(ref field, value); }

    /// <summary>The id of the hat that the winner gets, as text. Empty when there is none.</summary>
    [JsonProperty("main_reward_id")]
    public string MainRewardId { get; set => Set(ref field, value); } = "";
}
