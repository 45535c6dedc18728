namespace Grimhold.Store;

/// <summary>Stand-in for the shop's canvas: no scene holds one.</summary>
public sealed class ShopUICanvas : SceneComponent;
