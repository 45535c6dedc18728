using Newtonsoft.Json;

namespace Gameplay.GridSystemAdapter.Save.Data.Base;

/// <summary>Stand-in for the saved base tutorial: it holds what the base's unlock rule reads.</summary>
public sealed class BaseTutorialData : DataContainer
{
    [JsonProperty("is_tutorial_complete")] private bool _isTutorialComplete;
    [JsonProperty("last_tutorial_step")] private int _lastTutorialStep;

    public bool IsTutorialComplete { get => _isTutorialComplete; set => Set(ref _isTutorialComplete, value); }

    public int LastTutorialStep { get => _lastTutorialStep; set => Set(ref _lastTutorialStep, value); }
}
