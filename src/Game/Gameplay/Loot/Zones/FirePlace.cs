namespace Grimhold.Gameplay;

/// <summary>
/// Burns for a while once its zone is paid, then asks to be fed again. The zone must keep its loot on completion.
/// </summary>
public sealed class FirePlace : SceneComponent
{
    private const float ShortestBurn = 0.001f;

    private static readonly List<FirePlace> _firePlacesInLevel = [];

    /// <summary>Left empty, it is made from the position.</summary>
    [Authored] public string saveKey = "";

    [Authored] public LootDropArea lootDropArea = null!;

    /// <summary>Seconds for which one feeding burns.</summary>
    [Authored] internal float _completeResetCooldown;

    [Authored] internal SceneObject _progressContainer = null!;
    [Authored] internal Image _progressBar = null!;

    private GenericDataContainer? _genericDataContainer;

    /// <summary>Seconds burnt.</summary>
    private float _currentCompleteResetCooldown;

    public static IReadOnlyList<FirePlace> FirePlacesInLevel => _firePlacesInLevel;

    public bool IsActive => IsFed && _currentCompleteResetCooldown < _completeResetCooldown;

    private bool IsFed => _genericDataContainer is not null && lootDropArea.IsDone();

    protected override void OnWake()
    {
        _progressContainer.SetActive(false);
        if (lootDropArea is not null)
        {
            _firePlacesInLevel.Add(this);
            return;
        }

        Log.Error($"Fireplace without loot drop area! {Object}");
        Object.Remove(this);
    }

    protected override void OnStarted()
    {
        if (string.IsNullOrWhiteSpace(saveKey))
        {
            var at = Transform.Position;
            saveKey = $"fire_place_{Mathf.RoundToInt(at.X)}_{Mathf.RoundToInt(at.Y)}_{Mathf.RoundToInt(at.Z)}";
        }

        _genericDataContainer = DataManager.Instance.Get<GenericDataContainer>();
        _currentCompleteResetCooldown = _genericDataContainer.GetFloatValue(saveKey);
    }

    protected override void OnUpdate()
    {
        // A zone that was emptied while it burnt, or one of another world in this place, must not shorten the next fire.
        if (lootDropArea.IsLoaded && !lootDropArea.isComplete) _currentCompleteResetCooldown = 0;
        if (!IsFed || _completeResetCooldown <= ShortestBurn) return;

        _progressBar.Fill = Mathf.Clamp01(1 - _currentCompleteResetCooldown / _completeResetCooldown);
        _currentCompleteResetCooldown += Time.Delta;

        var isBurning = IsActive;
        _progressContainer.SetActive(isBurning);
        if (!isBurning) GoOut();
        _genericDataContainer!.SetFloatValue(saveKey, _currentCompleteResetCooldown);
    }

    protected override void OnGone() => _firePlacesInLevel.Remove(this);

    private void GoOut()
    {
        // The zone empties itself only in the next frame, in which the fire must not catch again.
        lootDropArea.isComplete = false;
        lootDropArea.SetReset();
        _currentCompleteResetCooldown = 0;
    }
}
