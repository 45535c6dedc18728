namespace Grimhold.Engine;

/// <summary>
/// Gives the tree below its object a container of its own, under the scene's, filled by the installers on and below
/// that object. The tree is injected when the object first becomes active, and the container ends with it.
/// </summary>
[HookOrder(int.MinValue + 1)]
public sealed class ObjectContext : SceneComponent
{
    /// <summary>Null until it has woken.</summary>
    public Container? Container { get; private set; }

    /// <summary>The object to which a container belongs, if it belongs to one.</summary>
    public static SceneObject? ObjectOf(Container container) =>
        container.TryResolve<ObjectContext>(out var context) ? context.Object : null;

    protected override void OnWake()
    {
        Container = new Container(Object.Scene!.Container);
        Container.Bind<ObjectContext>().FromInstance(this);
        Container.BindService<InitializablesManager>();
        foreach (var installer in FindAllBelow<Installer>()) installer.InstallInto(Container);

        Container.CreateEagerServices();
        Container.Inject(Object);
        Container.Start();
    }

    protected override void OnGone() => Container?.Dispose();
}
