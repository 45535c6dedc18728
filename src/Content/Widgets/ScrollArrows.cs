namespace Grimhold.Content;

/// <summary>Arrows on the rim of a list, at each end beyond which there is more.</summary>
public static class ScrollArrows
{
    private const float Size = 72;

    /// <summary>The share of a list's scroll range that passes in a second while an arrow is held.</summary>
    private const float HoldSpeed = 0.7f;

    /// <summary>The arrows of a vertical list scroll it while they are held. Not for a <see cref="RowList"/>.</summary>
    public static ScrollView WithArrows(this ScrollView list)
    {
        var handler = list.Object.Add(new ScrollViewDirectionArrowsHandler { scrollRect = list });
        if (list.Vertical)
        {
            Holdable(Add(ScrollDirection.BottomToTop, Icons.ArrowUp, Anchor.Top), scrollsUp: true);
            Holdable(Add(ScrollDirection.TopToBottom, Icons.ArrowDown, Anchor.Bottom), scrollsUp: false);
        }
        else
        {
            Add(ScrollDirection.RightToLeft, Icons.ArrowLeft, Anchor.Left);
            Add(ScrollDirection.LeftToRight, Icons.ArrowRight, Anchor.Right);
        }

        return list;

        Image Add(ScrollDirection direction, Sprite icon, Vector2 end)
        {
            var arrow = list.AddImage($"{direction} arrow", icon, Palette.Sky).Sized(Size).On(end).Hidden();
            handler.arrows[direction] = arrow.Pulsing().Object;
            return arrow;
        }

        void Holdable(Image arrow, bool scrollsUp)
        {
            arrow.CatchesInput = true;
            arrow.Object.Add(new ScrollArrowHold { scrollRect = list, scrollUp = scrollsUp, scrollSpeed = HoldSpeed });
        }
    }
}
