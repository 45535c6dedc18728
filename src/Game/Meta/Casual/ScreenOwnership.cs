namespace Grimhold.Meta;

/// <summary>Keeps the introductions that open by themselves from landing on top of something else.</summary>
public static class ScreenOwnership
{
    /// <summary>Whether a popup, a special or infinite offer, or a screen of the lucky wheel is open.</summary>
    public static bool IsScreenTaken(this UIManager uiManager) =>
        uiManager.IsAnyOpenOfType(ScreenType.Popup)
        || UI.Legacy.UIManager.specialOffer is { Object.IsActive: true }
        || UI.Legacy.UIManager.specialOfferLevelPack is { Object.IsActive: true }
        || uiManager.IsOpen<ILuckWheelTutorialWidgetScreen>() || uiManager.IsOpen<ILuckyWheelIntroScreen>()
        || uiManager.IsOpen<ILuckyWheelSpinScreen>()
        || Assets.Get<InfiniteOfferAssetContainer>().IsAnyScreenOpen(uiManager);
}
