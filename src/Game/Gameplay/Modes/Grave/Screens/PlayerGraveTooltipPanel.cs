using Gameplay.ReviveLoot.Data.Save;

namespace Grimhold.Gameplay;

public interface IPlayerGraveTooltipPanel : IScreen;

public sealed class PlayerGraveTooltipPanelProperties(ReviveLootData reviveLootData) : ScreenPropertiesBase
{
    public ReviveLootData ReviveLootData => reviveLootData;
}

/// <summary>Tells the player after his first death what he has lost, and how he gets it back.</summary>
public sealed class PlayerGraveTooltipPanel : UIScreen<PlayerGraveTooltipPanelProperties>, IPlayerGraveTooltipPanel
{
    /// <summary>Real seconds before it can be closed.</summary>
    private const float ReadingTime = 2;

    [Authored] public Button _closeButton = null!;
    [Authored] public PlayerGraveResourceList _resourceItems = null!;

    protected override void OnOpening()
    {
        GiveTimeToRead(ReadingTime, _closeButton);
        _resourceItems.Show(Properties.ReviveLootData);
    }
}
