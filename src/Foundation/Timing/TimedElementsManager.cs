namespace Util.TimedElements;

/// <summary>Updates plain objects in game time: every frame, or once in a period.</summary>
public sealed class TimedElementsManager : ITickable
{
    private const float SamePeriod = 0.01f;

    private readonly TimedElementList _elementsForTick = new();
    private readonly List<TimedElementsBySecondsCollection> _elementsForSeconds = new(16);

    public void AddToTick(ITimedElement element) => _elementsForTick.Add(element);

    public void RemoveFromTick(ITimedElement element) => _elementsForTick.Remove(element);

    /// <summary>Joins the others of that period, so the first call may come sooner than a whole period.</summary>
    public void AddForSeconds(ITimedElement element, float seconds)
    {
        var group = GroupOf(seconds);
        if (group is null) _elementsForSeconds.Add(group = new(seconds));
        group.AddTimedElement(element);
    }

    public void RemoveFromSeconds(ITimedElement element, float seconds) =>
        GroupOf(seconds)?.RemoveTimedElement(element);

    public void Tick()
    {
        _elementsForTick.Update(Time.Delta);
        for (var i = _elementsForSeconds.Count - 1; i >= 0; i--)
            if (!_elementsForSeconds[i].Update(Time.Delta)) _elementsForSeconds.RemoveAt(i);
    }

    private TimedElementsBySecondsCollection? GroupOf(float seconds) =>
        _elementsForSeconds.Find(group => MathF.Abs(group.SecondsToUpdate - seconds) < SamePeriod);
}
