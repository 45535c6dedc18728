/*
 * Fills a unit's card from its id. OnInitialize follows the saved upgrade level, looks up the
 * unit's rarity in the base configuration and passes it to ApplyRarity, which sets face, effect,
 * picture depth and overlay. The level text keeps following its subscription, whereas the rarity
 * is read only on initialization.
 */
using Gameplay.GridSystemAdapter.Save.Data.Player;
using R3;

namespace Grimhold.Base;

/// <summary>The card of a unit, styled by its rarity, with its level and what it costs in energy.</summary>
public sealed class BaseObjectCardView : ObjectPreviewView
{
    private static readonly Vector3 ParallaxOffset = new(0, 0, -25);

    [Authored] public Image _cardFace = null!;
    [Authored] public Image? _surfaceImage;
    [Authored] public Label _lvlTxt = null!;

    /// <summary>Only for cards that the base's container creates.</summary>
    [Authored] public BaseObjectEnergyCostView? _energyCostView;

    [Authored] public List<SceneObject> _vfxList = [];
    [Authored] public SceneObject? _selectedView;

    [Inject] private readonly DataManager _dataManager = null!;

    private IDisposable? _levelHandle;

    public override void SetSelectionState(bool isSelected)
    {
        base.SetSelectionState(isSelected);
        _selectedView?.SetActive(isSelected);
    }

    protected override void OnInitialize()
    {
        // Ends the subscription of an earlier initialization, which would otherwise keep writing
        // its level into the same label.
        _levelHandle?.Dispose();
        // Level 0 is shown as 1.
        _levelHandle = _dataManager.Get<PlayerBaseDataContainer>().GetUpgradeLevel(ObjectId)
            .Subscribe(level => _lvlTxt.SetNumber(Math.Max(level, 1)));
        _levelHandle.RegisterTo(LifeToken);

        var rarity = BaseDefence.Config.GetDeserialized().GetBaseUnitStats(ObjectId).UnitRarity;
        // The two rarity types are matched by name, and a name that CardRarity lacks counts as
        // Common.
        ApplyRarity(Enum.TryParse<CardRarity>(rarity.ToString(), out var known) ? known : CardRarity.Common);
        _energyCostView?.Initialize(ObjectId);
    }

    private void ApplyRarity(CardRarity rarity)
    {
        var looks = Assets.Get<GridObjectResourcesContainer>(GridObjectResourcesContainer.Key).RarityMapData;
        // A rarity without an entry takes the first look there is; with an empty map the card
        // stays as it was.
        if ((looks.GetValueOrDefault(rarity) ?? looks.Values.FirstOrDefault()) is not { } look) return;

        var surface = look.SurfaceDetails;
        _cardFace.Sprite = look.CardFace;
        // With three effects and a VfxIndex of 1, the second is switched on and the others off.
        foreach (var (index, effect) in _vfxList.Index()) effect.SetActive(index == look.VfxIndex);
        illustration.Transform.LocalPosition = surface.ParallaxIllustration ? ParallaxOffset : Vector3.Zero;
        _surfaceImage?.Object.SetActive(surface.SurfaceDetail);
        _surfaceImage?.Color = surface.EdgeColor;
    }
}
