namespace Grimhold;

/// <summary>The clock that the game's services read, so that its source can be chosen in one place.</summary>
public interface ITimeProvider
{
    DateTime UtcNow { get; }

    /// <summary>The same instant in the device's time zone.</summary>
    DateTime Now => UtcNow.ToLocalTime();
}
