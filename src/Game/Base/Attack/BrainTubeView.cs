namespace Grimhold.Base;

/// <summary>Stand-in for the prize of an invaded base: it only marks the prop that stops every bullet.</summary>
public sealed class BrainTubeView : SceneComponent;
