using Gameplay.Core.Quality;
using Legacy.Settings;

namespace Grimhold.Gameplay;

/// <summary>Graphics quality as it is saved. The numbers are those of <see cref="QualityLevel"/>.</summary>
public enum QualityType
{
    HIGH = 0,
    MEDIUM = 1,
    LOW = 2,
}

/// <summary>Applies the saved graphics quality, and steps through the levels when the player asks.</summary>
public sealed class SettingsQualityController : SceneService<SettingsQualityController>
{
    /// <summary>Real seconds between two switches.</summary>
    private const double QualityCooldown = 5;

    private const float ToastSeconds = 1.5f;

    private static readonly QualityType[] Types = Enum.GetValues<QualityType>();

    /// <summary>Shows the name of the level.</summary>
    [Authored] public Label? switchButtonText;

    [Inject] private readonly UIManager _uiManager = null!;

    private double _cooldownEnd;

    public QualityType currentQualityType { get; private set; }

    /// <summary>The level's name in the player's language, unless one of the three is not translated.</summary>
    public string QualityName => Array.TrueForAll(Types, type => LocaHelper.HasKey($"quality_{type}"))
        ? LocaHelper.GetText($"quality_{currentQualityType}")
        : currentQualityType.ToString();

    private static SettingsDataContainer SaveData => DataManager.Instance.Get<SettingsDataContainer>();

    public void SwitchSettings()
    {
        var secondsLeft = _cooldownEnd - Time.Real.Seconds;
        if (secondsLeft > 0)
        {
            _uiManager.ShowToast(
                LocaHelper.GetText("general_wait_for_seconds", (int)Math.Round(secondsLeft)), ToastSeconds);
            return;
        }

        SaveData.QualityType = ((int)currentQualityType + 1) % Types.Length;
        Apply();
        _cooldownEnd = Time.Real.Seconds + QualityCooldown;
    }

    protected override void OnStarted()
    {
        if (!SaveData.AreDefaultQualitySettingsApplied || !Enum.IsDefined((QualityType)SaveData.QualityType))
        {
            SaveData.QualityType = (int)ConfigManager.Instance.Get<QualitySettingsConfiguration>().DefaultQualityLevel;
            SaveData.AreDefaultQualitySettingsApplied = true;
        }

        Apply();
    }

    private void Apply()
    {
        currentQualityType = (QualityType)SaveData.QualityType;
        Quality.Level = (QualityLevel)currentQualityType;
        switchButtonText?.Text = QualityName;
    }
}
