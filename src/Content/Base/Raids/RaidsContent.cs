/*
 * Plugs raids into the game in three steps: assets and screens are registered, controllers are put
 * into the core scene, and Connect ties the feature to objects that the scene already holds.
 * Computer-made bases come from one table of rivals, whose rows BaseOf turns into base data. The
 * profile button is built here too, and its group is handed to the main canvas.
 */
using Gameplay.BaseAttackDefenceFeature.OpponentGravestones;
using Grimhold.Protocol;

namespace Grimhold.Content;

/// <summary>Raids on other bases, the defence league and the base's profile.</summary>
public sealed class RaidsContent : IFeatureContent
{
    public void RegisterAssets()
    {
        // The two registrations below read this table, so it has to be known before either is
        // asked for.
        Assets.Register(RivalTable.Read);
        Assets.Register(BaseBotLayouts.TutorialKey, () => BaseOf(Assets.Get<RivalTable>().Tutorial));
        // Holds one base for each layout row; the tutorial's base is kept apart under its own key.
        Assets.Register(() => new BaseBotLayouts { botLayouts = [.. Assets.Get<RivalTable>().Layouts.Select(BaseOf)] });

        ScreenCatalog.Add<BaseInvasionPanel>(UiLayers.Hud, RaidScreens.BuildPanel);
        ScreenCatalog.Add<BaseInvasionStartScreen>(UiLayers.Panels, RaidScreens.BuildStart);
        ScreenCatalog.Add<BaseInvasionResultScreen>(UiLayers.Popups, RaidScreens.BuildResult);
        ScreenCatalog.Add<BaseAttackScreen>(UiLayers.Popups, OpponentScreens.BuildLists);
        ScreenCatalog.Add<BaseDefenceWarningScreen>(UiLayers.Popups, OpponentScreens.BuildWarning);
        ScreenCatalog.Add<BaseImproveScreen>(UiLayers.Popups, OpponentScreens.BuildImprove);
        ScreenCatalog.Add<BaseProfileScreen>(UiLayers.Popups, DefenceLeagueScreens.BuildProfile);
        ScreenCatalog.Add<BaseLeaderboardScreen>(UiLayers.Popups, DefenceLeagueScreens.BuildLeaderboard);
        ScreenCatalog.Add<BaseLeaderboardInfoScreen>(UiLayers.Popups, DefenceLeagueScreens.BuildInfo);
        ScreenCatalog.Add<BaseLeaderboardRewardsScreen>(UiLayers.Popups, DefenceLeagueScreens.BuildRewards);
    }

    public void AddToCoreScene(Scene scene)
    {
        var raids = scene.Add("Raids");
        // The inner Add runs first, so the timer is already in the scene when the controller joins
        // it.
        raids.Add(new BaseAttackController { _timer = raids.Add(new TimerBehaviour()) });
        raids.Add(new BaseButtonController());
    }

    public void Connect(Scene scene)
    {
        // Taps on gravestones are handled only in base mode, and there a BGRaycaster must exist.
        // The canvas below is needed in both modes.
        if (GameModeController.isInBaseMode) scene.Find<BGRaycaster>()!.Object.Add(new GravestoneTaps());

        scene.Find<CanvasMain>()!._profileButtonGroup = AddProfileButton(scene);
    }

    /// <summary>
    /// Goes through the Nakama provider's own parser, so a table row has to yield what that parser
    /// can read.
    /// </summary>
    private static UserBaseData BaseOf(RivalRow layout) =>
        NakamaBaseAttackDefendProvider.ParseNakamaPlayerBaseData(Assets.Get<RivalTable>().ToBase(layout));

    private static Group AddProfileButton(Scene scene)
    {
        var entry = scene.AddHudButton(HudSlot.Profile, Icons.Of(LootType.BrainOrb), ButtonColor.Violet);
        var avatar = entry.Button.AddAvatar("Avatar", 92, isPlayers: true, canBePressed: false).At(Anchor.Top, 0, -2);
        var pill = entry.Button.AddRoundPill("Multiplier", 104, 38).On(Anchor.Bottom, 0, 4);

        var multiplier = pill.AddMultiplier("Value", size: 26);
        multiplier._label.Stretch(8, 0, 8, 2);
        entry.Object.Add(
            new BaseProfileButton { _button = entry.Button.Object.Add<ClickableButton>(), _multiplier = multiplier });
        // Both components share this entry: the first drives the number inside the pill, while
        // this one gets the pill as a whole, the avatar and the button's icon.
        entry.Object.Add(new AvatarProfileButton
        {
            _multiplier = pill.Object,
            _avatarWidget = avatar.Object,
            _baseProfile = entry.Button.Icon.Object,
        });
        return entry.Object.Add(new Group());
    }
}
