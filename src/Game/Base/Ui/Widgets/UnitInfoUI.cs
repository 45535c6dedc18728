/*
 * Shows who a unit is: its picture, name, level and rarity. SetUnitType fills everything and then
 * follows the saved level, while UpgradeQueueUI calls the single setters to show a level that is
 * not reached yet. Don't mix the two on one instance, since a live subscription overwrites
 * whatever UpdateLevel was given. Pictures go through UnitArtwork.SetArt, which hides an image
 * that has none.
 */
using R3;

namespace Grimhold.Base;

/// <summary>The picture, name, level and rarity of a unit. All but the picture are optional.</summary>
public sealed class UnitInfoUI : SceneComponent
{
    [Authored] public Label? _titleLabel, _levelLabel;
    [Authored] public RarityUI? _rarity;
    [Authored] public UnitFrameView? _unitFrameView;
    [Authored] public Image _illustration = null!;

    private IDisposable? _levelReactiveHandle;

    public void SetUnitType(string unitType, ShardRarity rarity)
    {
        // A view that is reused for another unit would otherwise still take level changes of the
        // previous one.
        _levelReactiveHandle?.Dispose();
        // The first value is not skipped, as it is in UpgradeWidget, because it is what fills the
        // level label.
        _levelReactiveHandle = BaseDefence.Save.GetUpgradeLevel(unitType).Subscribe(UpdateLevel);
        SetUnitIcon(unitType);
        _rarity?.SetRarity(rarity);
        _unitFrameView?.SetFrame(rarity);
        SetName(unitType);
    }

    public void UpdateLevel(uint level) => _levelLabel?.Text = level == 0 ? "" : UpgradeTargets.LevelText(level);

    public void SetName(string unitType) => _titleLabel?.Text = UpgradeTargets.NameOf(unitType);

    public void SetUnitIcon(string unitType) => SetIcon(UpgradeTargets.IconOf(unitType, level: 1));

    public void SetIcon(Sprite? picture) => UnitArtwork.SetArt(_illustration, picture);

    /// <summary>
    /// Hiding the view does not end the subscription, so the level stays current until the view is
    /// gone.
    /// </summary>
    protected override void OnGone() => _levelReactiveHandle?.Dispose();
}

/// <summary>The frame around a unit, in the colours of its rarity.</summary>
public sealed class UnitFrameView : SceneComponent
{
    [Authored] public Image _uiGradient = null!;
    [Authored] public Dictionary<ShardRarity, FrameRarityData> _colorMap = [];

    public void SetFrame(ShardRarity rarity)
    {
        // Each rarity can have its own effect, so the one from an earlier call has to go dark
        // first.
        foreach (var other in _colorMap.Values) other._vfx?.SetActive(false);

        // A rarity without an entry gets a plain white frame and no effect.
        var frame = _colorMap.GetValueOrDefault(rarity, new FrameRarityData(null, Color.White, Color.White));
        (_uiGradient.Color, _uiGradient.LowerColor) = (frame._colTop, frame._colBBottom);
        frame._vfx?.SetActive(true);
    }

    public readonly record struct FrameRarityData(SceneObject? _vfx, Color _colTop, Color _colBBottom);
}

/// <summary>The name of a rarity on its plate.</summary>
public sealed class RarityUI : SceneComponent
{
    [Authored] public Image? _bg;
    [Authored] public Label? _label;
    [Authored] public Dictionary<ShardRarity, Sprite> _rarityMap = [];

    public void SetRarity(ShardRarity rarity)
    {
        if (_rarityMap.TryGetValue(rarity, out var plate)) _bg?.Sprite = plate;
        // The text key comes from the enum member's name, so renaming a member changes the key
        // that is looked up.
        _label?.Text = LocaHelper.GetText("l_" + rarity.ToString().ToLowerInvariant());
    }
}

/// <summary>The art of a unit, and of its shard.</summary>
public sealed class UnitArtwork : SceneComponent
{
    [Authored] public ShardArtItemContainer? _artProvider;
    [Authored] public Image? _cardArt, _cardThumbnail;

    public static void SetArt(Image? image, Sprite? picture)
    {
        image?.Sprite = picture;
        image?.Object.SetActive(picture is not null);
    }

    public void SetUp(string unitType)
    {
        // Without a provider the call yields null, not false, hence the comparison with true. A
        // missing provider and an unknown unit both end in null art, which hides both images.
        var art = _artProvider?.GetArtWithType(unitType, out var item) == true ? item : null;
        SetArt(_cardArt, art?.ArtMain);
        SetArt(_cardThumbnail, art?.ArtThumbnail);
    }
}
