namespace Grimhold.Store;

/// <summary>Stand-in for the screen of the base's pack: no screen serves it.</summary>
public interface IShopSpecialOfferBasePack : IScreen;
