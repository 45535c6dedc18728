namespace Util.TimedElements;

/// <summary>A plain object for which time has to pass.</summary>
public interface ITimedElement
{
    /// <summary>Receives the seconds of game time since the last call. Returning false ends the calls.</summary>
    bool UpdateForTime(float seconds);
}
