/*
 * Sets up a stage, a frame with one layer and a manager, so that tests can open and close three
 * small screens and look at the result. The constructor registers a template for each screen,
 * builds the frame from the settings, and then subscribes to the events of the first screen, which
 * land in Events in the order they are raised. Through NoteProperties a test can act in the middle
 * of an opening. Disposing the bench disposes the stage.
 */
using Corvane.BuiltInTransitions;

namespace Grimhold.Tests;

public interface IFirst : IScreen;

public interface ISecond : IScreen;

public interface IThird : IScreen;

public sealed class NoteProperties : ScreenPropertiesBase
{
    /// <summary>
    /// Is handed the screen itself, so a test can close it, or throw, from within the opening.
    /// </summary>
    public Action<UIScreenBase>? WhileOpening;
}

/// <summary>A screen that does in its opening whatever the test asks for.</summary>
public abstract class NoteScreen : UIScreen<NoteProperties>
{
    [Inject] public readonly Container InjectedBy = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnOpening() => Properties?.WhileOpening?.Invoke(this);
}

public sealed class First : NoteScreen, IFirst;

public sealed class Second : NoteScreen, ISecond;

public sealed class Third : NoteScreen, IThird;

/// <summary>A frame with one layer of three screens, and a manager for it.</summary>
public sealed class ScreenBench : IDisposable
{
    /// <summary>
    /// As a field initializer this runs before the constructor's body, which registers assets and
    /// reads the active scene.
    /// </summary>
    public readonly Stage Stage = Stage.Start();
    public readonly List<OnScreenEvent> Events = [];
    public readonly UIFrame Frame;
    public readonly UIManager Ui;

    public ScreenBench(bool moving = true, LayerType layerType = LayerType.Popup)
    {
        var settings =
            new UISettings { layers = [new() { Name = "Layer", LayerType = layerType, UseCustomScreenOrders = true }] };
        settings.Add("Layer", Entry<First>(moving, order: 1));
        settings.Add("Layer", Entry<Second>(moving, order: 2));
        settings.Add("Layer", Entry<Third>(moving, order: 3));
        Frame = settings.BuildUIFrame();
        Ui = new UIManager(Scenes.Active.Container, Frame);
        Ui.OnInitFinishedFor(null!);
        for (var ev = OnScreenEvent.Created; ev < OnScreenEvent.MAX; ev++)
        {
            // A for loop shares one variable between its passes, so the callback needs a copy;
            // without it, an event heard after the loop would be recorded as MAX.
            var heard = ev;
            Ui.AddEventForScreen<IFirst>(ev, () => Events.Add(heard));
        }
    }

    public UILayer Layer => Frame.GetAllLayers()[0];

    /// <summary>What the layer shows, from the bottom up; a blocker is a dash.</summary>
    public string Stack => string.Join(' ', Layer.Object.Children.Where(child => child.IsActive)
        .Select(child => child.Get<PopupBackgroundBlocker>() is null ? child.Name : "-"));

    public void Dispose() => Stage.Dispose();

    /// <summary>
    /// The template is registered and looked up by the type's name, so both uses must stay alike.
    /// </summary>
    private static ScreenInfo Entry<T>(bool moving, int order) where T : UIScreenBase, new()
    {
        Assets.Register(typeof(T).Name, () =>
        {
            var screen = SceneObject.Template(typeof(T).Name).Rect.Add<T>();
            if (moving) screen.transition = screen.Object.Add<SimpleScaleTransition>();
            return screen.Object;
        });
        return new ScreenInfo(typeof(T), new(typeof(T).Name)) { LoadOnDemand = true, OrderInLayer = order };
    }
}
