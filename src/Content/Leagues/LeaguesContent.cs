namespace Grimhold.Content;

/// <summary>Leagues, gifts and the player's portrait.</summary>
public sealed class LeaguesContent : IFeatureContent
{
    public void RegisterAssets()
    {
        Assets.Register(LeagueTierSkinsDatabase.AssetName, () => new LeagueTierSkinsDatabase([.. LeagueLooks.Skins]));
        Assets.Register(BotAvatarsUtil.AtlasKey, () => AvatarPictures.All);
        Assets.Register(BotAvatarsUtil.DefaultIconKey, () => AvatarPictures.Nobody);
        Assets.Register(() => new AvatarDefaultTextureContainer { defaultTexture = AvatarPictures.Hero });

        // Each opening shows what has changed since the last, so it starts from a fresh screen.
        ScreenCatalog.Add<LeaguesPanel>(UiLayers.Popups, LeaguesScreen.Build).DestroyOnClose = true;
        LeaguePopups.Register();
    }

    public void Connect(Scene scene) => LeagueWidget.AddTo(scene);
}
