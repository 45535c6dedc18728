/*
 * Shows the piece worn in the slot given by TypeEnum and Index, and opens its details on a press.
 * Refresh looks the piece up again and stores it in Gear, which OnClicked and OnSelect rely on.
 */
namespace Grimhold.Progression;

/// <summary>One slot in which a piece is worn.</summary>
public sealed class GearSelectionElement : SceneComponent
{
    [Authored] public GearsGlobalConfig.GearTypeEnum TypeEnum;

    /// <summary>Its index among the slots of its kind.</summary>
    [Authored] public int Index;

    [Authored] public GearItemView GearView = null!;
    [Authored] public SceneObject Empty = null!;
    [Authored] public Image TypeEmptyIcon = null!;

    /// <summary>Shown while the piece can be upgraded.</summary>
    [Authored] public SceneObject Notification = null!;

    [Authored] public Effect SelectFX = null!;

    public GearInstance? Gear { get; private set; }

    public void Refresh()
    {
        var manager = GearsManager.Instance;
        // Guards the indexing below: with an AmountEquipped of 2, only 0 and 1 pass. A slot that
        // fails is switched off, and a later Refresh does not switch it on again.
        if (manager.Config.KindOf(TypeEnum) is not { } kind || Index >= kind.AmountEquipped)
        {
            Log.Error($"Slot GearSelectionElement is asking for wrong equipement : {TypeEnum} {Index}");
            Object.SetActive(false);
            return;
        }

        Gear = manager.GetSelectedInstancesOfType(GearsGlobalConfig.TypeFromEnum(TypeEnum)!)[Index];
        TypeEmptyIcon.Sprite = kind.TypeIcon;
        Empty.SetActive(Gear is null);
        Notification.SetActive(Gear?.CanUpgrade() == true);
        GearView.Object.SetActive(Gear is not null);
        if (Gear is not null) GearView.Refresh(Gear);
    }

    public void OnClicked()
    {
        if (Gear is not null) FindAbove<GearsGlobalView>()?.Inspect(Gear);
    }

    public void OnSelect(Type kind, int slot)
    {
        // Gear is null after a piece is taken off, so the effect plays only for a filled slot.
        if (Gear?.Kind == kind && slot == Index) SelectFX.Play();
    }
}
