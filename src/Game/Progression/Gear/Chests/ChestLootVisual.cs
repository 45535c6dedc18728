namespace Grimhold.Progression;

/// <summary>One card of an opened chest. It rises out of the chest, and then settles in its place.</summary>
public sealed class ChestLootVisual : SceneComponent
{
    private const float Seconds = 0.5f;
    private const float RisenScale = 2;

    /// <summary>The faces of the card, of which one is shown.</summary>
    [Authored] public SceneObject SoftCard = null!, HardCard = null!;

    [Authored] public GearItemView GearCard = null!;
    [Authored] public Transform MovingObject = null!;

    /// <summary>How far it rises, in units.</summary>
    [Authored] public Vector3 OutOfChestPosition = new(0, 400, 0);

    [Authored] public Label TextAmount = null!, Title = null!;

    /// <summary>Marks the first piece of its kind.</summary>
    [Authored] public SceneObject NewParent = null!;

    private Transform _chest = null!;
    private Tween? _currentTween;

    public void Setup(ChestLoot.Loot entry, Transform chest)
    {
        _currentTween?.Stop();
        (_chest, MovingObject.LocalScale) = (chest, Vector3.Zero);

        var design = entry.Config as GearGenericConfig;
        GearCard.Object.SetActive(design is not null);
        HardCard.SetActive(entry.Config is HardItemConfig);
        SoftCard.SetActive(design is null && entry.Config is not HardItemConfig);
        TextAmount.Text = design is null ? $"+{entry.Amount}" : "";
        Title.Text = design?.GetLocalizedName() ?? "";
        NewParent.SetActive(
            design is not null && GearsManager.Instance.GetAllInstancesOfType(design.GetType()).Count == 1);
        if (design is not null) GearCard.Refresh(design, entry.Rarity);
    }

    public void Show()
    {
        Sound.Play(SoundKeys.CardDealt);
        MovingObject.Position = _chest.Position with { Z = 0 };
        Move(MovingObject.LocalPosition + OutOfChestPosition, RisenScale);
    }

    public void Skip()
    {
        _currentTween?.Finish();
        Move(Vector3.Zero, 1);
    }

    /// <summary>Moves the card to its final position at once.</summary>
    public void Settle()
    {
        _currentTween?.Stop();
        (MovingObject.LocalPosition, MovingObject.LocalScale) = (Vector3.Zero, Vector3.One);
    }

    private void Move(Vector3 place, float scale) => _currentTween = new Sequence()
        .Append(MovingObject.TweenLocalPosition(place, Seconds))
        .Join(MovingObject.TweenScale(scale, Seconds))
        .InRealTime().EndWith(this);
}
