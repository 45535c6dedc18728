namespace ExtensionsLibrary;

/// <summary>A grid whose incomplete last line is aligned by itself, as under the middle of the full ones.</summary>
public sealed class GridLayoutGroupExtension : Grid
{
    public GridLayoutGroupExtension() => AlignsLastLine = true;
}
