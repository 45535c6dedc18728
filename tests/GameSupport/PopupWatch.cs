using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>
/// Notes the popups and menus that open, and throws when one lands on another that the player has not touched: then
/// he cannot have asked for it. Call <see cref="Look"/> after each frame.
/// </summary>
public sealed class PopupWatch
{
    private static readonly string[] Layers = [UiLayers.Panels, UiLayers.Popups, UiLayers.Guides];

    /// <summary>The frame in which each of the open ones was first seen.</summary>
    private readonly Dictionary<SceneObject, long> _openSince = [];
    private readonly List<SceneObject> _open = [];
    private List<UIMenu> _menus = [];
    private List<UILayer> _layers = [];
    private long _lastPress = -1;

    /// <summary>Raised with the name of each one that opens.</summary>
    public event Action<string>? Opened;

    public bool IsAnyOpen => _open.Count > 0;

    public void Look()
    {
        if (Input.Pointer.WentDown || Input.Keys.WentDown(Key.Escape)) _lastPress = Time.Frame;

        FindOpen();
        foreach (var (root, _) in _openSince)
        {
            if (!_open.Contains(root)) _openSince.Remove(root);
        }

        foreach (var root in _open)
        {
            if (!_openSince.ContainsKey(root)) Note(root);
        }
    }

    /// <summary>Advice lies over the screen that it explains, and a promotion over the table of its league.</summary>
    private static bool BelongsOnTop(SceneObject root) =>
        root.Parent?.Name == UiLayers.Guides || root.Get<UIScreenBase>() is Meta.IPlayerRankUpPanel;

    private void Note(SceneObject root)
    {
        foreach (var (below, since) in _openSince)
        {
            var isAskedFor = _lastPress > since || _lastPress == Time.Frame;
            if (!isAskedFor && !BelongsOnTop(root))
                throw new InvalidOperationException($"{root.Name} opened by itself while {below.Name} was open.");
        }

        _openSince[root] = Time.Frame;
        Opened?.Invoke(root.Name);
    }

    private void FindOpen()
    {
        _open.Clear();
        if (_menus is not [{ IsGone: false }, ..] || _layers is not [{ IsGone: false }, ..])
        {
            // A menu inside a screen only holds that screen's place in the queue.
            _menus = Scenes.FindAll<UIMenu>(includeInactive: true).FindAll(menu => menu.Get<Canvas>() is not null);
            _layers = Scenes.FindAll<UILayer>().FindAll(layer => Layers.Contains(layer.Object.Name));
        }

        foreach (var menu in _menus)
        {
            if (menu is { isActive: true, state: UIMenu.State.Open }) _open.Add(menu.Object);
        }

        foreach (var layer in _layers)
        {
            foreach (var child in layer.Object.Children)
            {
                if (child.IsActiveSelf && child.Get<UIScreenBase>() is { IsStaying: true }) _open.Add(child);
            }
        }
    }
}
