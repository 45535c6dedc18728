namespace Corvane.UIFramework;

/// <summary>The layers of the frame and the screens in each.</summary>
public sealed class UISettings : DataAsset
{
    /// <summary>The frame's place among all canvases.</summary>
    public int orderInLayer = 10_000;

    /// <summary>The colour with which the blockers of every layer are made.</summary>
    public Color backgroundBlockerColor = new(0, 0, 0, 0.75f);

    /// <summary>The lowest first.</summary>
    public List<LayerInfo> layers = [];

    /// <summary>Registers a screen in a layer. A class has one place in the whole frame.</summary>
    public ScreenInfo Add(string layerName, ScreenInfo screen)
    {
        if (layers.SelectMany(layer => layer.Screens).Any(other => other.GetScreenType() == screen.GetScreenType()))
            throw new ArgumentException($"{screen.GetScreenType().Name} is registered twice.", nameof(screen));

        layers.Single(layer => layer.Name == layerName).Screens.Add(screen);
        return screen;
    }

    /// <summary>A frame that survives scene loads. It has no layers until it is initialised.</summary>
    public UIFrame BuildUIFrame()
    {
        var root = new SceneObject("[UIFrame]");
        root.KeepAcrossScenes();
        var canvas = root.Add(new Canvas { Order = orderInLayer });
        var frame = root.Add<UIFrame>();
        frame.Construct(this, canvas);
        return frame;
    }
}
