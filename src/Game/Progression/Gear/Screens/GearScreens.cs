namespace Grimhold.Progression;

/// <summary>What the hero wears, and all other pieces that he owns.</summary>
public interface IGearsGlobalView : IScreen;

/// <summary>The screen on which equal pieces become a rarer one.</summary>
public interface IGearsMergeView : IScreen;

/// <summary>The gear hall's shop: chests and the deals of the day.</summary>
public interface IGearsShopScreen : IScreen;
