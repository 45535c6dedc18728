namespace Grimhold.Gameplay;

/// <summary>Marks an object whose data is to be cleared. It does nothing itself.</summary>
public sealed class ClearData : SceneComponent;
