namespace Grimhold.Content;

// The widgets that are made of several elements. A screen hands those elements to the rules, which fill them.

/// <summary>A button with a text, and space for an icon on its left.</summary>
public sealed class TextButton : Button
{
    [Authored] public Image Face = null!;
    [Authored] public Label Label = null!;
    [Authored] public Image Icon = null!;
}

/// <summary>A square or round button with an icon alone.</summary>
public sealed class IconButton : Button
{
    [Authored] public Image Face = null!;
    [Authored] public Image Icon = null!;
}

/// <summary>A sheet with a title over a curtain.</summary>
public sealed class PopupFrame : Element
{
    [Authored] public Image Curtain = null!;
    [Authored] public Rect Sheet = null!;

    /// <summary>The free paper below the title.</summary>
    [Authored] public Rect Body = null!;

    [Authored] public Label Title = null!;
    [Authored] public IconButton Close = null!;
}

/// <summary>A row of a list.</summary>
public sealed class ListCard : Element
{
    [Authored] public Image Icon = null!;
    [Authored] public Label Title = null!;
    [Authored] public Label Note = null!;

    /// <summary>The space on the right. What is added to it stands in its middle.</summary>
    [Authored] public Rect End = null!;

    /// <summary>A green outline, hidden at first.</summary>
    [Authored] public SceneObject Selection = null!;
}

/// <summary>A thing and how many of it.</summary>
public sealed class ItemSlot : Element
{
    [Authored] public Image Icon = null!;
    [Authored] public Label Amount = null!;
}

/// <summary>An icon and an amount on a dark pill.</summary>
public sealed class CounterPill : Element
{
    [Authored] public Image Icon = null!;
    [Authored] public Label Label = null!;
}
