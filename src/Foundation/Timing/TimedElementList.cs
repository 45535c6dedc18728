namespace Util.TimedElements;

/// <summary>Elements that are updated last to first, and may add and remove any element meanwhile.</summary>
internal sealed class TimedElementList
{
    private readonly List<ITimedElement> _elements = new(16);

    // The position of the running pass, and whether the element that it has called is still in the list.
    private int _cursor = -1;
    private bool _isCurrentListed;

    public int Count => _elements.Count;

    public bool Contains(ITimedElement element) => _elements.Contains(element);

    public void Add(ITimedElement element) => _elements.Add(element);

    public bool Remove(ITimedElement element)
    {
        var index = _elements.IndexOf(element);
        if (index < 0) return false;

        _elements.RemoveAt(index);
        if (index == _cursor) _isCurrentListed = false;
        else if (index < _cursor) _cursor--;
        return true;
    }

    public void Update(float seconds)
    {
        for (_cursor = _elements.Count - 1; _cursor >= 0; _cursor--)
        {
            _isCurrentListed = true;
            if (!Stays(_elements[_cursor], seconds) && _isCurrentListed) _elements.RemoveAt(_cursor);
        }
    }

    private static bool Stays(ITimedElement element, float seconds)
    {
        try
        {
            return element.UpdateForTime(seconds);
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return true;
        }
    }
}
