namespace Grimhold.Progression;

/// <summary>What the hero wears, and all other pieces that he owns.</summary>
public interface IGearsGlobalView : IScreen;

/// <summary>The screen on which equal pieces become a rarer one.</summary>
public interface IGearsMergeView : IScreen;

/// <summary>The gear hall's shop: chests and the deals of the day.</summary>
public interface IGearsShopScreen : IScreen;

/// <summary>The details of one piece.</summary>
public interface IGearInfoPopup : IScreen
{
    void Show(GearInstance gear);
}

/// <summary>Its cards keep themselves up to date.</summary>
public sealed class CanvasGearsShop : PausingScreen, IGearsShopScreen;
