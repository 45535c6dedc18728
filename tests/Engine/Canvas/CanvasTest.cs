namespace Grimhold.Tests;

/// <summary>A stage with one screen canvas. The window is as large as the reference, so a unit is a pixel.</summary>
public abstract class CanvasTest : IDisposable
{
    protected static readonly Vector2 Middle = Canvas.ReferenceSize / 2;

    protected CanvasTest()
    {
        Screen.Resize(1080, 1920);
        Root = new SceneObject("Interface").AddCanvas("Canvas");
    }

    protected Stage Stage { get; } = Stage.Start();

    protected Rect Root { get; }

    public void Dispose()
    {
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static Camera AddCameraLookingDown()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.LookDownAt(Vector3.Zero, pitch: 57, distance: 20);
        return camera;
    }

    protected T Add<T>(T element, float width = 200, float height = 200) where T : Element =>
        Root.AddElement(typeof(T).Name).Sized(width, height).Add(element);
}
