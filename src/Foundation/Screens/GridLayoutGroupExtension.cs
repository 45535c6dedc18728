namespace ExtensionsLibrary;

/// <summary>A grid that aligns its incomplete last row separately, for example centred under the full ones.</summary>
public sealed class GridLayoutGroupExtension : Grid
{
    public GridLayoutGroupExtension() => AlignsLastLine = true;
}
