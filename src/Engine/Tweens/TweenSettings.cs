namespace Grimhold.Engine;

/// <summary>How one round of a tween follows another.</summary>
public enum LoopMode
{
    /// <summary>Jumps back to the start.</summary>
    Again,

    /// <summary>Every second round runs backwards.</summary>
    ToAndFro,

    /// <summary>Goes on from where the round before ended.</summary>
    AddUp,
}

/// <summary>The fluent settings of a tween, for right after its creation. Each call returns the same tween.</summary>
public static class TweenSettings
{
    extension<T>(T tween)
        where T : Tween
    {
        /// <param name="overshoot">How far the "back" eases swing out.</param>
        public T SetEase(Ease ease, float overshoot = Easing.UsualOvershoot)
        {
            (tween.Ease, tween.Overshoot, tween.EaseCurve) = (ease, overshoot, null);
            return tween;
        }

        /// <summary>The curve's time up to its last key is stretched over the round.</summary>
        public T SetEase(Curve curve)
        {
            tween.EaseCurve = curve;
            return tween;
        }

        /// <summary>Waits once, before the first round.</summary>
        public T SetDelay(float seconds)
        {
            tween.StartDelay = MathF.Max(seconds, 0);
            return tween;
        }

        /// <param name="rounds">In all; there and back are two. Anything below 0 is endless.</param>
        public T Loop(int rounds = Tween.Endless, LoopMode mode = LoopMode.Again)
        {
            tween.Rounds = rounds < 0 ? Tween.Endless : Math.Max(rounds, 1);
            tween.LoopMode = mode;
            return tween;
        }

        /// <summary>How fast its time passes: 2 takes half as long. It may be changed on the way.</summary>
        public T Speed(float factor)
        {
            tween.Pace = MathF.Max(factor, 0);
            return tween;
        }

        /// <summary>Goes on in a pause, and ignores the time scale. Steps follow their sequence's clock.</summary>
        public T InRealTime(bool isReal = true)
        {
            tween.UsesRealTime = isReal;
            return tween;
        }

        /// <summary>Ends silently when an object or component is destroyed.</summary>
        public T EndWith(object owner)
        {
            tween.Owner = owner;
            return tween;
        }

        /// <summary>A scene load finishes it instead of stopping it, so that no screen stays half closed.</summary>
        public T AsTransition()
        {
            tween.IsTransition = true;
            return tween;
        }

        /// <summary>Lets <see cref="Tween.Stop(object)"/> find it by a name.</summary>
        public T Named(string name)
        {
            tween.Name = name;
            return tween;
        }

        /// <summary>Lets <see cref="Tween.Stop(object)"/> find it by a target, with which it also ends.</summary>
        public T SetTarget(object target)
        {
            tween.Target = target;
            return tween;
        }

        /// <summary>Called once, after the delay and before the start value is read.</summary>
        public T OnStart(Action call)
        {
            tween.Started += call;
            return tween;
        }

        /// <summary>Called whenever it has written its values.</summary>
        public T OnUpdate(Action call)
        {
            tween.Updated += call;
            return tween;
        }

        public T OnComplete(Action call)
        {
            tween.Completed += call;
            return tween;
        }
    }
}
