/*
 * Checks that an ObjectContext gives a tree of objects its own container, filled by the installer
 * beside it. Bucket notes in OnWake which Well it holds, so a value there proves that injection
 * came before waking.
 */
namespace Grimhold.Tests;

public sealed class ObjectContextTests
{
    [Fact]
    public void A_tree_gets_its_own_services_when_it_wakes_and_they_end_with_it()
    {
        using var stage = Stage.Start();
        var template = SceneObject.Template("Yard");
        template.Add<ObjectContext>();
        template.Add<WellInstaller>();
        template.AddChild("Bucket").Add<Bucket>();

        // Copied inactive, so that nothing wakes before SetActive.
        var yard = template.Copy(active: false);
        yard.SetActive(true);
        var well = yard.FindBelow<Bucket>()!.WellAtWake!;

        Assert.Same(well, yard.AddChild("Later").Add<Bucket>().WellAtWake);
        // The service stays invisible to the scene's container.
        Assert.False(Scenes.Active.Container.Has<Well>() || well.IsDisposed);

        yard.Destroy();
        // The well's end is checked only after the destruction has had a frame to take effect.
        stage.Step();
        Assert.True(well.IsDisposed);
    }

    private sealed class Well : IDisposable
    {
        public bool IsDisposed { get; private set; }

        public void Dispose() => IsDisposed = true;
    }

    private sealed class WellInstaller : Installer
    {
        protected override void InstallBindings() => Container.BindService<Well>();
    }

    private sealed class Bucket : SceneComponent
    {
        [Inject] private readonly Well _well = null!;

        public Well? WellAtWake { get; private set; }

        protected override void OnWake() => WellAtWake = _well;
    }
}
