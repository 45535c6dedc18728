namespace Util.TimedElements;

/// <summary>The elements that share one period, and so one timer.</summary>
public sealed class TimedElementsBySecondsCollection(float secondsToUpdate)
{
    private readonly TimedElementList _elements = new();
    private float _elapsedTime;

    public float SecondsToUpdate => secondsToUpdate;

    public int ElementsCount => _elements.Count;

    public void AddTimedElement(ITimedElement element)
    {
        if (!_elements.Contains(element)) _elements.Add(element);
        else
            Log.Error("TimedElementsBySecondsCollection - Trying to register the same element twice. "
                + "Probably it will be leaked.");
    }

    public void RemoveTimedElement(ITimedElement element)
    {
        if (!_elements.Remove(element))
            Log.Error("TimedElementsBySecondsCollection - Trying to remove an element that is not registered.");
    }

    /// <summary>Advances by a frame; false when the period is over and no element is left.</summary>
    public bool Update(float seconds)
    {
        _elapsedTime += seconds;
        if (SecondsToUpdate > _elapsedTime) return true;

        _elements.Update(_elapsedTime);
        _elapsedTime = 0;
        return ElementsCount > 0;
    }
}
