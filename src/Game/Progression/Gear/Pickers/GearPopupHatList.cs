namespace Grimhold.Progression;

/// <summary>The hats that the hero owns, the newest first. A press puts one on.</summary>
public sealed class GearPopupHatList : SceneComponent
{
    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<HatSelectorBar> HatVisuals = [];

    /// <summary>Shown while he owns none.</summary>
    [Authored] public SceneObject EmptyMark = null!;

    public void Refresh()
    {
        var hats = HatsController.instance.skinDatas.Where(hat => hat.isOpen).Reverse().ToList();
        HatVisuals.Fill(hats, (bar, hat) => bar.UpdateBar(hat));
        EmptyMark.SetActive(hats.Count == 0);
    }

    protected override void OnEnabled()
    {
        HatsController.instance.OnHatsChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => HatsController.instance?.OnHatsChanged -= Refresh;
}

/// <summary>One hat of that list.</summary>
public sealed class HatSelectorBar : SceneComponent
{
    [Authored] public Image hatImage = null!;
    [Authored] public SceneObject selectedObj = null!;

    public SkinData skinData { get; private set; } = null!;

    public void UpdateBar(SkinData hat)
    {
        (skinData, hatImage.Sprite) = (hat, hat.icoSprite);
        selectedObj.SetActive(hat == HatsController.instance.currSkinData);
    }

    public void OnSelect() => HatsController.instance.EquipSkin(skinData.skinID, updateButtons: true);
}
