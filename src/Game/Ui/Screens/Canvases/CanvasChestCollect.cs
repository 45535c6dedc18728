namespace UI.Legacy;

/// <summary>Marks the canvas on which a chest is emptied.</summary>
public sealed class CanvasChestCollect : SceneComponent;
