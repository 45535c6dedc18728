namespace Grimhold.Meta;

/// <summary>Binds the service that fetches the server's gifts.</summary>
public static class NakamaGiftingInstaller
{
    public static void Install(Container container) => container.BindService<NakamaGiftingManager>();
}
