namespace Gameplay.NewRoomEnemyConfig.UI;

/// <summary>Holds the two cards of the panel of offers. A click on a card itself does nothing.</summary>
public sealed class SpecialOffersPanel : SceneComponent
{
    [Authored] public Button _specialOfferButton = null!;
    [Authored] public Button _specialOfferLevelPackButton = null!;
}
