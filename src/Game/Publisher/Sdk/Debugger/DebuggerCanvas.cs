/*
 * Finds the debugger's pages by reflection and lists them as buttons on an index screen, which is
 * built once at the start. A page's own screen is built when it is first shown and then kept in a
 * dictionary for the next visit. Show is the one place that switches screens: it hides the last
 * one before it activates the next, and Back relies on the screen it remembers.
 */
namespace Grimhold.Publisher;

/// <summary>The SDK's debugger: a list of pages, of which one is shown at a time.</summary>
public sealed class DebuggerCanvas : SdkWindow
{
    [Authored] public Label Title = null!;

    /// <summary>A hidden, empty page.</summary>
    [Authored] public DebuggerScreen PageTemplate = null!;

    private readonly Dictionary<CustomDebugger, DebuggerScreen> _pages = [];
    private DebuggerScreen _index = null!;
    private DebuggerScreen? _shown;

    public static DebuggerCanvas Open() => Scenes.Find<DebuggerCanvas>() ?? Open<DebuggerCanvas>();

    /// <summary>Leaves a page for the list, and the list for the game.</summary>
    public void Back()
    {
        if (_shown == _index) Close();
        else ShowIndex();
    }

    protected override void OnStarted()
    {
        // A new page needs no registration, but it must have a public constructor without
        // parameters, or creating it throws here.
        var pages = typeof(CustomDebugger).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(CustomDebugger)))
            .Select(type => (CustomDebugger)Activator.CreateInstance(type)!)
            .OrderBy(page => page.GetOrderIndex()).ThenBy(page => page.GetTitle());

        _index = NewScreen();
        _index.Label("Version", ZentarKit.Version());
        _index.Label(DeviceUtils.Model, $"{DeviceUtil.DeviceMemoryGb:0.#} GB, tier {DeviceUtil.DeviceTier}");
        foreach (var page in pages) _index.Button(page.GetTitle(), () => ShowPage(page));
        ShowIndex();
    }

    private void ShowIndex() => Show(_index, "SDK Debugger");

    private void ShowPage(CustomDebugger page)
    {
        // Taking the old screen out of the dictionary makes the next line build a new one. Pages
        // that do not ask for this keep the rows of their first visit.
        if (page.ReSetupScreenOnShown && _pages.Remove(page, out var old)) old.Object.Destroy();
        if (!_pages.TryGetValue(page, out var screen)) page.SetupScreen(_pages[page] = screen = NewScreen());
        Show(screen, page.GetTitle());
    }

    private void Show(DebuggerScreen screen, string title)
    {
        _shown?.Object.SetActive(false);
        (_shown, Title.Text) = (screen, title);
        screen.Object.SetActive(true);
    }

    private DebuggerScreen NewScreen() => PageTemplate.Copy(PageTemplate.Object.Parent);
}
