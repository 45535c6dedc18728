using Newtonsoft.Json;

namespace Gameplay.GridSystemAdapter.Save.Data.Base;

/// <summary>How far the player has come in the base's tutorial.</summary>
public sealed class BaseTutorialData : DataContainer
{
    [JsonProperty("is_tutorial_complete")] private bool _isTutorialComplete;
    [JsonProperty("is_base_button_shown")] private bool _isBaseButtonShown;
    [JsonProperty("tutorial_index")] private int _tutorialIndex;
    [JsonProperty("last_tutorial_step")] private int _lastTutorialStep;

    public bool IsTutorialComplete { get => _isTutorialComplete; set => Set(ref _isTutorialComplete, value); }

    public bool IsBaseButtonShown { get => _isBaseButtonShown; set => Set(ref _isBaseButtonShown, value); }

    /// <summary>The current step.</summary>
    public int TutorialIndex { get => _tutorialIndex; set => Set(ref _tutorialIndex, value); }

    /// <summary>The stage reached within the last step.</summary>
    public int LastTutorialStep { get => _lastTutorialStep; set => Set(ref _lastTutorialStep, value); }
}
