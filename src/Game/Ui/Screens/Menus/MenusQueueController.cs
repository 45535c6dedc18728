namespace Grimhold.Ui;

/// <summary>Shows the scene's panels one after another: the next comes when the last is switched off.</summary>
public sealed class MenusQueueController : SceneService<MenusQueueController>
{
    private readonly List<SceneObject> queue = [];
    private SceneObject? lastMenu;

    public void AddMenu(SceneObject obj, bool over)
    {
        if (over) obj.SetActive(true);
        else queue.Add(obj);
    }

    public void RemoveMenu(SceneObject obj) => queue.RemoveAll(waiting => waiting == obj);

    /// <summary>The panel on screen is not counted.</summary>
    public int MenusInQueueCount() => queue.Count;

    protected override void OnUpdate()
    {
        // A panel that is destroyed, or whose parent is hidden, loses its turn.
        while (lastMenu is not { IsActive: true })
        {
            lastMenu = queue.Count > 0 ? queue[0] : null;
            if (lastMenu is null) return;

            queue.RemoveAt(0);
            lastMenu.SetActive(true);
            lastMenu.Get<Rect>()?.RebuildNow();
        }
    }
}
