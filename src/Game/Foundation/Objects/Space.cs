namespace Grimhold.Foundation;

/// <summary>Whose axes are meant.</summary>
public enum Space
{
    World,
    Self,
}
