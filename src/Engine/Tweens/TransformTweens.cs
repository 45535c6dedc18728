/*
 * Builds the tweens that move, turn and scale a Transform. The plain ones hand a getter, a setter
 * and an end value to Tween.Of, which blends from the value found when the tween begins, after any
 * delay, and not from the one at the call. Punches and shakes take an offset function from Wobbles
 * instead and pass it through a private helper to Tween.Along. They set a linear ease because the
 * default out-quad would bend the share before the offset function sees it. Creating a tween
 * already enters it in TweenRunner, so callers need not start it.
 */
namespace Grimhold.Engine;

/// <summary>Tweens of where an object is, how it is turned and how large it is. Angles are in degrees.</summary>
public static class TransformTweens
{
    /// <summary>
    /// The transform itself is the target of all these tweens, so Tween.Stop(transform) ends moves,
    /// turns and scalings together. Give a tween a name to stop it alone.
    /// </summary>
    extension(Transform transform)
    {
        // A length of 0 or less makes the first round over at once, so the end value is written on
        // the first step after the delay.
        public Tween TweenPosition(Vector3 end, float seconds) =>
            Tween.Of(transform, t => t.Position, (t, value) => t.Position = value, end, seconds);

        public Tween TweenLocalPosition(Vector3 end, float seconds) =>
            Tween.Of(transform, t => t.LocalPosition, (t, value) => t.LocalPosition = value, end, seconds);

        public Tween TweenScale(Vector3 end, float seconds) =>
            Tween.Of(transform, t => t.LocalScale, (t, value) => t.LocalScale = value, end, seconds);

        public Tween TweenScale(float end, float seconds) => transform.TweenScale(new Vector3(end), seconds);

        // Each write replaces X in the position of that moment and keeps Y and Z, so tweens of
        // different axes can run side by side. TweenPosition writes all three and would overrule
        // them or be overruled, depending on which writes last.
        public Tween TweenX(float end, float seconds) => Tween.Of(
            transform, t => t.Position.X, (t, x) => t.Position = t.Position with { X = x }, end, seconds);

        public Tween TweenY(float end, float seconds) => Tween.Of(
            transform, t => t.Position.Y, (t, y) => t.Position = t.Position with { Y = y }, end, seconds);

        public Tween TweenZ(float end, float seconds) => Tween.Of(
            transform, t => t.Position.Z, (t, z) => t.Position = t.Position with { Z = z }, end, seconds);

        public Tween TweenLocalX(float end, float seconds) => Tween.Of(
            transform,
            t => t.LocalPosition.X,
            (t, value) => t.LocalPosition = t.LocalPosition with { X = value },
            end,
            seconds);

        public Tween TweenLocalY(float end, float seconds) => Tween.Of(
            transform,
            t => t.LocalPosition.Y,
            (t, value) => t.LocalPosition = t.LocalPosition with { Y = value },
            end,
            seconds);

        public Tween TweenLocalZ(float end, float seconds) => Tween.Of(
            transform,
            t => t.LocalPosition.Z,
            (t, value) => t.LocalPosition = t.LocalPosition with { Z = value },
            end,
            seconds);

        public Tween TweenScaleX(float end, float seconds) => Tween.Of(
            transform, t => t.LocalScale.X, (t, x) => t.LocalScale = t.LocalScale with { X = x }, end, seconds);

        public Tween TweenScaleY(float end, float seconds) => Tween.Of(
            transform, t => t.LocalScale.Y, (t, y) => t.LocalScale = t.LocalScale with { Y = y }, end, seconds);

        public Tween TweenScaleZ(float end, float seconds) => Tween.Of(
            transform, t => t.LocalScale.Z, (t, z) => t.LocalScale = t.LocalScale with { Z = z }, end, seconds);

        /// <summary>Turns the shortest way.</summary>
        public Tween TweenRotation(Quaternion end, float seconds) =>
            Tween.Of(transform, t => t.Rotation, (t, value) => t.Rotation = value, end, seconds);

        // The angles become one rotation before the tween is made, so whole turns are lost: from
        // 0, an end of 270 degrees about one axis turns 90 the other way, and 360 doesn't turn at
        // all.
        public Tween TweenRotation(Vector3 angles, float seconds) =>
            transform.TweenRotation(Quaternion.Euler(angles), seconds);

        /// <summary>Turns the shortest way.</summary>
        public Tween TweenLocalRotation(Quaternion end, float seconds) =>
            Tween.Of(transform, t => t.LocalRotation, (t, value) => t.LocalRotation = value, end, seconds);

        public Tween TweenLocalRotation(Vector3 angles, float seconds) =>
            transform.TweenLocalRotation(Quaternion.Euler(angles), seconds);

        /// <inheritdoc cref="Wobbles.Punch"/>
        public Tween PunchPosition(Vector3 amount, float seconds, int vibrato = 10, float elasticity = 1) =>
            transform.MoveBy(Wobbles.Punch(amount, seconds, vibrato, elasticity), seconds).SetEase(Ease.Linear);

        /// <inheritdoc cref="Wobbles.Punch"/>
        public Tween PunchRotation(Vector3 amount, float seconds, int vibrato = 10, float elasticity = 1) =>
            transform.TurnBy(Wobbles.Punch(amount, seconds, vibrato, elasticity), seconds).SetEase(Ease.Linear);

        /// <inheritdoc cref="Wobbles.Punch"/>
        public Tween PunchScale(Vector3 amount, float seconds, int vibrato = 10, float elasticity = 1) =>
            transform.GrowBy(Wobbles.Punch(amount, seconds, vibrato, elasticity), seconds).SetEase(Ease.Linear);

        /// <inheritdoc cref="Wobbles.Shake"/>
        public Tween ShakePosition(
            Vector3 strength, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true) => transform
            .MoveBy(Wobbles.Shake(strength, seconds, vibrato, randomness, fadesOut), seconds).SetEase(Ease.Linear);

        /// <inheritdoc cref="Wobbles.Shake"/>
        public Tween ShakeScale(
            Vector3 strength, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true) => transform
            .GrowBy(Wobbles.Shake(strength, seconds, vibrato, randomness, fadesOut), seconds).SetEase(Ease.Linear);

        // Offsets are added to the position read at the beginning, not to the current one, so they
        // don't pile up: from 5, offsets of 2 and then -1 give 7 and then 4.
        private Tween MoveBy(Func<float, Vector3> offset, float seconds) => Tween.Along(
            transform,
            t => t.LocalPosition,
            (t, value) => t.LocalPosition = value,
            (start, share) => start + offset(share),
            seconds);

        // The offset is added, not multiplied: a scale of 2 with an offset of 0.5 becomes 2.5, not
        // 3.
        private Tween GrowBy(Func<float, Vector3> offset, float seconds) => Tween.Along(
            transform,
            t => t.LocalScale,
            (t, value) => t.LocalScale = value,
            (start, share) => start + offset(share),
            seconds);

        // Rotations combine by multiplication, and its order matters: swapping the factors would
        // make the angles turn about other axes.
        private Tween TurnBy(Func<float, Vector3> angles, float seconds) => Tween.Along(
            transform,
            t => t.LocalRotation,
            (t, value) => t.LocalRotation = value,
            (start, share) => start * Quaternion.Euler(angles(share)),
            seconds);
    }
}
