/*
 * Gives each look of the offer its own screen types without adding any behaviour. The offer
 * screens inherit everything from InfiniteOfferScreen, while the intros are bare UIScreens. An
 * event's asset bundle names the types to use; the widget opens the intro first, if there is one,
 * and the offer after it has closed.
 */
namespace Grimhold.Meta;

// The UI frame finds screens by their interface, so each look of the offer has a pair of types.

public interface IDefaultInfiniteOfferScreen : IScreen;

/// <summary>
/// This look has no intro pair.
/// </summary>
public sealed class DefaultInfiniteOfferScreen : InfiniteOfferScreen, IDefaultInfiniteOfferScreen;

public interface IEasterInfiniteOfferScreen : IScreen;

/// <summary>
/// Empty on purpose: the separate type is what lets the UI manager tell this look from the others.
/// </summary>
public sealed class EasterInfiniteOfferScreen : InfiniteOfferScreen, IEasterInfiniteOfferScreen;

public interface IEasterInfiniteOfferIntroScreen : IScreen;

/// <summary>
/// Not an InfiniteOfferScreen, so it holds no event data, and the widget opens it without
/// properties.
/// </summary>
public sealed class EasterInfiniteOfferIntroScreen : UIScreen, IEasterInfiniteOfferIntroScreen;

public interface IHalloweenInfiniteOfferScreen : IScreen;

public sealed class HalloweenInfiniteOfferScreen : InfiniteOfferScreen, IHalloweenInfiniteOfferScreen;

public interface IHalloweenInfiniteOfferIntroScreen : IScreen;

public sealed class HalloweenInfiniteOfferIntroScreen : UIScreen, IHalloweenInfiniteOfferIntroScreen;

public interface IChristmasInfiniteOfferScreen : IScreen;

public sealed class ChristmasInfiniteOfferScreen : InfiniteOfferScreen, IChristmasInfiniteOfferScreen;

public interface IChristmasInfiniteOfferIntroScreen : IScreen;

public sealed class ChristmasInfiniteOfferIntroScreen : UIScreen, IChristmasInfiniteOfferIntroScreen;

public interface ISummerPartyInfiniteOfferScreen : IScreen;

public sealed class SummerPartyInfiniteOfferScreen : InfiniteOfferScreen, ISummerPartyInfiniteOfferScreen;

public interface ISummerPartyInfiniteOfferIntroScreen : IScreen;

public sealed class SummerPartyInfiniteInfiniteOfferIntroScreen : UIScreen, ISummerPartyInfiniteOfferIntroScreen;

public interface IFourthOfJulyInfiniteOfferScreen : IScreen;

public sealed class FourthOfJulyInfiniteOfferScreen : InfiniteOfferScreen, IFourthOfJulyInfiniteOfferScreen;

public interface IFourthOfJulyInfiniteOfferIntroScreen : IScreen;

/// <summary>
/// A further look needs an offer pair, and an intro pair only if it is to be introduced.
/// </summary>
public sealed class FourthOfJulyInfiniteOfferIntroScreen : UIScreen, IFourthOfJulyInfiniteOfferIntroScreen;
