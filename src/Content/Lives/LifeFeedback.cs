/*
 * Connects the life counter's two events, a life lost and a life gained, to animations. AddShake
 * moves the counter's own heart, while AddHearts prepares a separate large heart for each event
 * through AddHeart. Both add components to widget.Object, so the widget must already be attached
 * to the scene when they are called.
 */
namespace Grimhold.Content;

/// <summary>What a counter of lives does when its number changes.</summary>
internal static class LifeFeedback
{
    /// <summary>The counter's heart shakes and glows.</summary>
    public static void AddShake(this PlayerLifeWidget widget, Image heart)
    {
        // The glow becomes a sibling of the heart and copies its anchor and position, so the heart
        // must have a parent and be placed before this.
        var glow = heart.Rect.ParentRect!.AddEffect("Glow", Effects.ScreenBurst);
        glow.Object.Rect.On(heart.Rect.AnchorMin, heart.Rect.Position.X, heart.Rect.Position.Y);
        // Moves the glow from where it was added to the heart's own place among the siblings.
        glow.Object.SiblingIndex = heart.Object.SiblingIndex;
        var shake = widget.Object.Add(new WidgetAnimation { heartIcon = heart.Transform, heartGlowVfx = glow });
        widget.onLifeCountDecreased.Wire(shake, animation => animation.PlayHeartShake());
        widget.onLifeCountIncreased.Wire(shake, animation => animation.PlayHeartShake());
    }

    /// <summary>A large heart floats up towards the counter.</summary>
    public static void AddHearts(this PlayerLifeWidget widget)
    {
        var burst = Effects.SpilledIcons(Icons.Heart) with { Burst = 8, Size = (30, 50) };
        var hearts = widget.Object.Add(new FeedbackAnimations
        {
            minusObject = AddHeart(widget, new MinusAnimation(), burst),
            plusObject = AddHeart(widget, new PlusAnimation(), Effects.ScreenBurst),
            parentObject = widget.Rect,
            instancePosition = new(0, -800),
        });

        widget.onLifeCountDecreased.Wire(hearts, feedback => feedback.PlayMinusLives());
        widget.onLifeCountIncreased.Wire(hearts, feedback => feedback.PlayPlusLives());
    }

    /// <summary>
    /// The root stays inactive and carries the type's name, such as "PlusAnimation". The heart and
    /// its parts are made beneath it and handed to the animation before that is added to the root.
    /// </summary>
    private static T AddHeart<T>(Element parent, T animation, params Emission[] effect) where T : HeartAnimation
    {
        var root = parent.Rect.AddElement(typeof(T).Name);
        root.Object.SetActive(false);
        animation.heartObject = root.Put("Heart", new Group()).Sized(170);
        animation._vfx = animation.heartObject.Rect.AddEffect("Effect", effect);
        animation._heartIcon = animation.heartObject.AddIcon("Icon", Icons.Heart, 170);
        animation._livesCount = animation.heartObject.AddLabel("Count", "", TextStyles.Title).Stretch(24, 20, 24, 40);
        return root.Add(animation);
    }
}
