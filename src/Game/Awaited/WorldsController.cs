/*
 * Holds the current world, null until assigned, and announces initialization through a static
 * event that all instances share.
 */
namespace Grimhold.Gameplay;

public sealed class WorldsController
{
    public static WorldsController instance = new();
    public static event Action? InitializationDone;
    public World? currentWorld;
    public NavigationController? navigationController = new();
    public int GetNumberWorld() => 3;
    /// <summary>
    /// Handlers run before the completed task is returned, so a subscriber must register before
    /// Init or miss that call's event.
    /// </summary>
    public Task Init() { InitializationDone?.Invoke(); return Task.CompletedTask; }
}
