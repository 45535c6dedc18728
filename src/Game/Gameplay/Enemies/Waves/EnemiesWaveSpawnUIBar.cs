namespace Grimhold.Gameplay;

/// <summary>Stand-in for the bar of the enemy waves: no scene holds one.</summary>
public sealed class EnemiesWaveSpawnUIBar : SceneComponent;
