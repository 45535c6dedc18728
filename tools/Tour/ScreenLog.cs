using HelperSystems.DooberSystem;

namespace Grimhold.Tour;

/// <summary>
/// Notes the screens, menus and SDK windows that are open during a step, whoever opened them. Once one has come to
/// rest, its texts are checked and its picture is taken.
/// </summary>
/// <param name="times">Times the openings, if that is asked for.</param>
internal sealed class ScreenLog(Photographer camera, OpeningTimes? times)
{
    /// <summary>Seconds after which a screen has finished arriving.</summary>
    public const double Arrival = 0.6;

    private const int FramesPerLook = 6;

    /// <summary>What this process has pictures of. Many steps pass the same screens, saying the same things.</summary>
    private static readonly HashSet<string> Wordings = [];

    private readonly Dictionary<SceneObject, double> _openSince = [];
    private readonly HashSet<string> _photographed = [];

    public HashSet<string> Known { get; } = [];

    public HashSet<string> Reached { get; } = [];

    public HashSet<string> TextFaults { get; } = [];

    private static bool IsWorldLoading => GameController.isOnLoading && Scenes.Active.Name != SceneNames.Loader;

    /// <summary>What is open now, with the name under which it is listed.</summary>
    public static Dictionary<SceneObject, string> FindOpen()
    {
        var open = new Dictionary<SceneObject, string>();
        foreach (var menu in Scenes.FindAll<UIMenu>()) open[menu.Object] = menu.Object.Name;
        foreach (var window in Scenes.FindAll<SdkWindow>()) open[window.Object] = NameOf(window.GetType());
        foreach (var screen in Scenes.FindAll<UIScreenBase>().Where(screen => screen.IsStaying))
            open[screen.Object] = NameOf(screen.GetType());

        return open;
    }

    /// <summary>Looks at the game from now on, through all its scenes.</summary>
    public void Begin(Stage stage)
    {
        var screens = Assets.Get<UISettings>().layers.SelectMany(layer => layer.Screens);
        Known.UnionWith(screens.Select(screen => NameOf(screen.GetScreenType())));
        Known.UnionWith(typeof(SdkWindow).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(SdkWindow)) && !type.IsAbstract).Select(NameOf));

        stage.PlayFrame = seconds =>
        {
            if (times is null) Loop.Step(seconds);
            else times.PlayFrame(seconds);
            if (Time.Frame % FramesPerLook == 0) Look();
        };
    }

    /// <summary>The class name, with its namespace where two screens share it.</summary>
    private static string NameOf(Type screen) =>
        Assets.Get<UISettings>().layers.SelectMany(layer => layer.Screens)
            .Count(other => other.GetScreenType().Name == screen.Name) > 1
            ? screen.FullName!
            : screen.Name;

    private static bool IsAlwaysOpen(SceneObject root) =>
        root.Get<UIScreenBase>() is LootBarsController or DooberScreen;

    /// <summary>Without the digits, which differ with each countdown and purse.</summary>
    private static string WordsBelow(SceneObject root) =>
        string.Concat(root.FindAllBelow<Label>().SelectMany(label => label.Text).Where(char.IsLetter));

    private void Look()
    {
        Known.UnionWith(Scenes.FindAll<UIMenu>(includeInactive: true).Select(menu => menu.Object.Name));

        var open = FindOpen();
        Reached.UnionWith(open.Values);
        foreach (var closed in _openSince.Keys.Except(open.Keys).ToList()) _openSince.Remove(closed);
        var unseen = new List<string>();
        foreach (var (root, name) in open)
        {
            _openSince.TryAdd(root, Time.Real.Seconds);
            if (Time.Real.Seconds - _openSince[root] < Arrival || IsWorldLoading) continue;

            TextFaults.UnionWith(TextCheck.FaultsBelow(root));
            if (_photographed.Add(name) && !IsAlwaysOpen(root) && Wordings.Add(name + WordsBelow(root)))
                unseen.Add(name);
        }

        if (unseen.Count > 0) camera.Take(string.Join('+', unseen));
    }
}
