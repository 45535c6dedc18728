namespace Util.TimedElements;

/// <summary>A plain object for which time has to pass.</summary>
public interface ITimedElement
{
    /// <summary>Tells the seconds of game time since the last call. False ends the calls.</summary>
    bool UpdateForTime(float seconds);
}
