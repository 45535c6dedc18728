using Newtonsoft.Json;
using R3;

namespace Meta.PiggyRace;

/// <summary>The race that the player has joined.</summary>
public sealed class PiggyRaceDataContainer : DataContainer
{
    [JsonProperty("player_score")] private readonly ReactiveProperty<int> _playerScore = new();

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

    /// <summary>A race has been joined, and its prize has not been claimed yet.</summary>
    [JsonProperty("pending_reward")]
    public bool PendingReward { get; set => Set(ref field, value); }

    /// <summary>When the current or last race began; the minimum date if there was none.</summary>
    [JsonProperty("joined_start_time")]
    public DateTimeOffset JoinedStartTime { get; set => Set(ref field, value); }

    /// <summary>Hours between the end of that race and the next one.</summary>
    [JsonProperty("anticipation_duration")]
    public float AnticipationDuration { get; set => Set(ref field, value); }

    /// <summary>The length of the queue that is shown between races. Below 1 until it has been drawn.</summary>
    [JsonProperty("total_queue_positions")]
    public int TotalQueuePositions { get; set => Set(ref field, value); }

    /// <summary>The best score so far of each opponent, by his slot.</summary>
    [JsonProperty("opponents_progress_buffer")]
    public Dictionary<int, float> OpponentsProgressBuffer { get; set => Set(ref field, value); } = [];

    /// <summary>The id of the hat that the winner gets, as text. Empty when there is none.</summary>
    [JsonProperty("main_reward_id")]
    public string MainRewardId { get; set => Set(ref field, value); } = "";

    /// <summary>The widget has made its first entrance.</summary>
    [JsonProperty("is_introduced")]
    public bool IsIntroduced { get; set => Set(ref field, value); }

    /// <summary>Rooms opened since the player joined.</summary>
    [JsonProperty("tracking_rooms_opened")]
    public int TrackingRoomsOpened { get; set => Set(ref field, value); }

    /// <summary>Daily and weekly missions completed since the player joined.</summary>
    [JsonProperty("tracking_quests_completed")]
    public int TrackingQuestsCompleted { get; set => Set(ref field, value); }

    /// <summary>Worlds finished since the player joined.</summary>
    [JsonProperty("tracking_worlds_completed")]
    public int TrackingWorldsCompleted { get; set => Set(ref field, value); }
}
