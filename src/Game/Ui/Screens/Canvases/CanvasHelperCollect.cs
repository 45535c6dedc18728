namespace UI.Legacy;

/// <summary>Marks the canvas on which the finds of a helper are collected.</summary>
public sealed class CanvasHelperCollect : SceneComponent;
