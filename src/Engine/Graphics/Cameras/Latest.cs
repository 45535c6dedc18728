namespace Grimhold.Engine;

/// <summary>Components of which the one enabled last counts; when it goes, the one before it returns.</summary>
internal sealed class Latest<T>
    where T : SceneComponent
{
    private readonly List<T> _enabled = [];

    public T? Current => _enabled.FindLast(static component => !component.IsGone);

    public void Add(T component) => _enabled.Add(component);

    public void Remove(T component) => _enabled.Remove(component);
}
