namespace Grimhold.Content;

/// <summary>
/// Rewards on any screen. A slot only shows what it is given; a shelf resolves its rewards and can grant them. Both
/// take the four <see cref="RewardDisplayState"/>s: plain, locked, glowing, ticked off.
/// </summary>
public static class RewardWidgets
{
    /// <summary>One reward with its picture and amount. Fill it with <see cref="RewardWidgetView.Initialize"/>.</summary>
    public static RewardWidgetView AddRewardSlot(
        this SceneComponent parent, string name = "Reward", float size = Widgets.SlotSize)
    {
        var slot = parent.AddSlot(name, null).Sized(size);
        var scale = Math.Clamp(size / Widgets.SlotSize * 1.15f, 0.7f, 1.3f);
        slot.Amount.Style = TextStyles.Amount with { Size = TextStyles.Amount.Size * scale };
        slot.Amount.AlongBottom(56 * scale, 4, sides: 12 * scale).MinSize = 18;

        var look = slot.Object.Add(new RewardSlotLook
        {
            Picture = slot.Icon,
            Outline = slot.AddImage("Outline", Skin.Outline, Palette.Gold).Stretch(-4).Hidden().Object,
            Lock = slot.AddIcon("Lock", Icons.Lock, size * 0.34f).On(Anchor.TopRight, -18, -18).Hidden().Object,
            Tick = slot.AddIcon("Tick", Icons.Check, size * 0.55f).Hidden().Transform,
        });
        var widget = slot.Object.Add(new RewardWidgetView { rewardImage = slot.Icon, rewardCountTmp = slot.Amount });
        widget.onRewardStateChanged.Wire(look, (target, change) => target.Show(change.State, change.IsInit));
        return widget;
    }

    /// <summary>
    /// A centred row of slots, which shrinks if they do not fit, with an "exclusive" tag. Give it a claim button if it
    /// should grant.
    /// </summary>
    public static RewardsShelfView AddRewardShelf(
        this SceneComponent parent, string name = "Shelf", float slotSize = 150, Button? claimButton = null)
    {
        var (area, slots, template) = parent.AddSlots(name, slotSize);
        var tag = area.AddImage("Exclusive", Skin.Plate, Palette.Violet).Sized(230, 46).On(Anchor.Top, 0, -4).Hidden();
        tag.AddLabel("Text", "reward_exclusive", TextStyles.Caption).Stretch(14, 2, 14, 4);

        return area.Add(new RewardsShelfView
        {
            rewardShelf = slots.Transform,
            rewardWidgetViewPrefab = template,
            exclusiveTagObject = tag.Object,
            claimButton = claimButton,
            showCardViewForRewards = true,
        });
    }

    /// <summary>Lets the icons of a reward fly to an element, usually the icon of a counter.</summary>
    /// <param name="reward">Leave it out if the counter sets the identifier itself.</param>
    /// <param name="priority">The smallest wins among the shown receivers of a thing, then the one shown last.</param>
    public static RewardReceiver AddRewardReceiver(this Element target, RewardData? reward = null, int priority = 0) =>
        target.Object.Add(new RewardReceiver
        {
            _standAlone = reward is not null,
            _idProvider = reward,
            _priority = priority,
            _playFeedback = true,
        });

    private static (Rect Area, Row Slots, RewardWidgetView Template) AddSlots(
        this SceneComponent parent, string name, float slotSize)
    {
        var area = parent.Object.AddElement(name).Sized(800, slotSize);
        var slots = area.AddRow("Slots").Sized(0, slotSize);
        slots.Object.Add(new FitSize { FitsHeight = false });
        slots.Object.Add<ShrinkToParent>();
        return (area, slots, area.AddRewardSlot("Reward", slotSize).Hidden());
    }
}
