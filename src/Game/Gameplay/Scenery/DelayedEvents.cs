namespace Grimhold.Gameplay;

/// <summary>Marks an object whose events come late. It does nothing itself.</summary>
public sealed class DelayedEvents : SceneComponent;
