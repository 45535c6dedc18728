namespace Grimhold.Meta;

/// <summary>Binds the player's portrait.</summary>
public static class AvatarInstaller
{
    public static void Install(Container container) => container.BindService<AvatarHandler>();
}
