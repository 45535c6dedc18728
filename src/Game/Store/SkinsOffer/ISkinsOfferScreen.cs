namespace Grimhold.Store;

/// <summary>Stand-in for the offer of skins: no screen serves it.</summary>
public interface ISkinsOfferScreen : IScreen;
