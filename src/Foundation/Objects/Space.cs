namespace Grimhold.Foundation;

/// <summary>The coordinate space: an object's own or the world's.</summary>
public enum Space
{
    World,
    Self,
}
