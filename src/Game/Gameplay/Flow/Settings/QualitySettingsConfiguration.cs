namespace Gameplay.Core.Quality;

/// <summary>The graphics quality with which a new player starts.</summary>
public sealed class QualitySettingsConfiguration
{
    /// <summary>"HIGH", "MEDIUM" or "LOW", or the number of one. Anything else means medium.</summary>
    public string? DefaultLevel;

    public QualityType DefaultQualityLevel =>
        Enum.TryParse<QualityType>(DefaultLevel, out var type) && Enum.IsDefined(type) ? type : QualityType.MEDIUM;
}
