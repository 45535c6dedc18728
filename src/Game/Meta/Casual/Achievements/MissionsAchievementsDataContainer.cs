namespace Gameplay.Core.Data.MissionsAndAchievements;

/// <summary>The progress in tasks and achievements.</summary>
public sealed class MissionsAchievementsDataContainer : DataContainer;
