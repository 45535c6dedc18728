/*
 * Registers the panels of the base tutorial and adds the step that runs during the first raid.
 * Panels with a layout of their own name their builder directly; those that only give advice go
 * through AddAdvice, which needs just a topic and a picture. All of them share the guides layer.
 */
namespace Grimhold.Content;

/// <summary>The tutorial of the base. Its steps at home come with the hub, from <see cref="TutorialPieces"/>.</summary>
public sealed class BaseTutorialContent : IFeatureContent
{
    public void RegisterAssets()
    {
        ScreenCatalog.Add<ProfileButtonIntro>(UiLayers.Guides, TutorialScreens.BuildProfileIntro);
        ScreenCatalog.Add<BaseButtonIntro>(UiLayers.Guides, TutorialScreens.BuildBaseIntro);
        ScreenCatalog.Add<T1BrainPowerPanel>(UiLayers.Guides, TutorialScreens.BuildBrainPower);
        ScreenCatalog.Add<T1BaseNamePanel>(UiLayers.Guides, TutorialScreens.BuildName);
        ScreenCatalog.Add<T2InGameTextsPanel>(UiLayers.Guides, TutorialScreens.BuildRaidTexts);
        ScreenCatalog.Add<TutorialHandPanel>(UiLayers.Guides, TutorialScreens.BuildHand);

        // Otherwise the panel's pointing hand would go on moving while hidden.
        ScreenCatalog.Add<T4PlaceUnitsPanel>(UiLayers.Guides, TutorialScreens.BuildPlacement).DestroyOnClose = true;

        AddAdvice<T1BrainActivationPanel>("brain", Icons.Of(LootType.BrainOrb), dims: false);
        AddAdvice<T2AttackExplanationPanel>("attack", RaidWidgets.Swords);
        AddAdvice<T3BaseUpgradePanel>("defend", Icons.Shield, dims: false);
        AddAdvice<T4LootBoxIntroPanel>("box", Icons.LootBox(Palette.PaleWood));
        AddAdvice<T5AttackAgainPanel>("raider", RaidWidgets.Swords);
        AddAdvice<T5PistolUpgradePanel>("finish", Icons.Upgrade);
        AddAdvice<T6FinalPanel>("done", Icons.Trophy);
    }

    /// <summary>
    /// The step carries the index from the tutorial's save data, which ties it to the saved
    /// progress.
    /// </summary>
    public void AddToCoreScene(Scene scene) => scene.Add("First raid")
        .Add(new TutorialStepInGame { tutorialIndex = BaseTutorialSave.TutorialInGameStateIndex });

    /// <summary>
    /// The picture is made at registration, but the panel is laid out only when the catalog calls
    /// the builder, which keeps topic, picture and dimming until then.
    /// </summary>
    private static void AddAdvice<TPanel>(string topic, Sprite picture, bool dims = true)
        where TPanel : TutorialPanel, new() =>
        ScreenCatalog.Add<TPanel>(UiLayers.Guides, panel => TutorialScreens.BuildAdvice(panel, topic, picture, dims));
}
