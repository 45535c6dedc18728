namespace Grimhold.Tour;

/// <summary>The game did not do what a step expected.</summary>
internal sealed class TourException(string message) : Exception(message);
