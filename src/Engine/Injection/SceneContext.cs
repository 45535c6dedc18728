namespace Grimhold.Engine;

/// <summary>
/// Gives its scene a container, filled by the installers on and below its object. If that object is switched off
/// when the scene begins, nothing in the scene is injected until it is switched on.
/// </summary>
[HookOrder(int.MinValue)]
public sealed class SceneContext : SceneComponent
{
    /// <summary>All installers have run; nothing is created or injected yet.</summary>
    public event Action? Installed;

    internal bool IsInstalled { get; private set; }

    internal void Install(Container container)
    {
        IsInstalled = true;
        foreach (var installer in FindAllBelow<Installer>()) installer.InstallInto(container);
        Installed?.Invoke();
    }

    protected override void OnWake()
    {
        if (IsInstalled) return;

        Object.Scene!.InjectEverything();
        Object.Scene.Container.Start();
    }
}

/// <summary>Adds bindings to a container. A <see cref="SceneContext"/> runs those on its object.</summary>
public abstract class Installer : SceneComponent
{
    protected Container Container { get; private set; } = null!;

    public void InstallInto(Container container)
    {
        Container = container;
        InstallBindings();
    }

    protected abstract void InstallBindings();
}
