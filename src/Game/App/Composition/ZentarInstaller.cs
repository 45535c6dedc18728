namespace DI;

/// <summary>Places the objects that belong to the publisher's SDK. It binds nothing.</summary>
public sealed class ZentarInstaller : Installer
{
    /// <summary>Templates of objects that survive scene loads.</summary>
    [Authored] public SceneObject[] toInstantiate = [];

    protected override void InstallBindings()
    {
        foreach (var template in toInstantiate)
        {
            if (!Scenes.Kept.Objects.Any(survivor => survivor.Name == template.Name)) template.Copy();
        }
    }
}
