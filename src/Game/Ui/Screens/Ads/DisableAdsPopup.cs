namespace Grimhold.Ui;

/// <summary>Stand-in for the popup that sells the game without ads: no scene holds one.</summary>
public sealed class DisableAdsPopup : SceneComponent;
