namespace Grimhold.Ui;

/// <summary>A transition in which the elements of a screen enter and leave one by one, each as its item says.</summary>
public sealed class GenericUITransitionsBase : TweenedTransition
{
    private const string OpeningName = "GenericTransitionType";

    [Authored] internal List<TransitionItem> _introTransitions = [];
    [Authored] internal List<TransitionItem> _outroTransitions = [];

    /// <summary>Seconds of rest at the end of a closing. An opening has them at its beginning.</summary>
    [Authored] internal float _sequenceFinalDelay = 0.1f;

    /// <summary>Seconds before the first element of an opening, and the least that a closing's elements take.</summary>
    [Authored] internal float _sequenceInitDelay = 0.1f;

    /// <summary>In seconds. The Update methods write these three to every item of a list.</summary>
    [Authored] internal float _tweenInterval = 0.05f, _tweenGlobalDuration = 0.1f;

    [Authored] internal Ease _globalEaseType = Ease.OutQuad;

    /// <summary>For content: the elements start in the order of their list, one interval apart.</summary>
    public void UpdateIntroIntervals() => Stagger(_introTransitions);

    public void UpdateOutroIntervals() => Stagger(_outroTransitions);

    public void UpdateIntroEaseTypes() => _introTransitions.ForEach(item => item.EaseType = _globalEaseType);

    public void UpdateOutroEaseTypes() => _outroTransitions.ForEach(item => item.EaseType = _globalEaseType);

    public void UpdateIntroDurations() => _introTransitions.ForEach(item => item.TweenDuration = _tweenGlobalDuration);

    public void UpdateOutroDurations() => _outroTransitions.ForEach(item => item.TweenDuration = _tweenGlobalDuration);

    /// <summary>For content: every fading element fades by its own group. Warns of those that have none.</summary>
    public void CheckIfFadeIsActive()
    {
        foreach (var item in _introTransitions.Concat(_outroTransitions))
        {
            if (!item.CheckForCanvasGroup()) Log.Warning($"{item.TargetUIItem?.Object} has no group to fade.", this);
        }
    }

    /// <summary>For content: every element rests where it stands now.</summary>
    public void UpdateAllCachedPositions()
    {
        foreach (var item in _introTransitions.Concat(_outroTransitions)) item.CacheCurrentPosition();
    }

    /// <summary>For content: the elements leave the way that they entered.</summary>
    public void CopyIntroToOutro() =>
        _outroTransitions =
            _introTransitions.ConvertAll(item => item with { ReverseFade = false, EnableOnActivation = false });

    /// <summary>Puts every element where the opening, or the closing, leaves it.</summary>
    public void SetState(bool isOpen, Transform target)
    {
        if (isOpen) AnimateOpen(target);
        else AnimateClose(target);
        Abort();
    }

    protected override Tween Opening(Transform target)
    {
        var sequence = new Sequence().Named(OpeningName);
        var callbackDelays = 0f;
        foreach (var (item, element) in Assigned(_introTransitions))
        {
            var start = item.TweenPosition + _sequenceInitDelay;
            if (GetTween(item, element, isIntro: true, ref callbackDelays) is { } tween)
            {
                if (item.EnableOnActivation) tween.OnStart(element.Object.Restart);
                if (element.Get<ITransitionable>() is { } own) tween.OnComplete(own.OnTransitionFinished);
                sequence.Insert(start + callbackDelays, tween);
            }
            else
            {
                element.Get<ITransitionable>()?.OnTransitionFinished();
            }

            InsertFade(sequence, item, start + 0.001f, from: item.ReverseFade ? 1 : 0);
        }

        return sequence.IntervalInFront(_sequenceFinalDelay);
    }

    protected override Tween? Closing(Transform target)
    {
        if (_outroTransitions.Count == 0) return null;

        var sequence = new Sequence().Interval(_sequenceInitDelay);
        var callbackDelays = 0f;
        foreach (var (item, element) in Assigned(_outroTransitions))
        {
            if (GetTween(item, element, isIntro: false, ref callbackDelays) is { } tween)
                sequence.Insert(item.TweenPosition, tween);
            InsertFade(sequence, item, item.TweenPosition + 0.01f, from: item.ReverseFade ? 0 : 1);
        }

        return sequence.Interval(_sequenceFinalDelay);
    }

    private static void InsertFade(Sequence sequence, TransitionItem item, float time, float from)
    {
        if (!item.HasFading || item.FadeTarget is not { } group) return;

        group.Alpha = from;
        sequence.Insert(time, group.TweenAlpha(1 - from, item.TweenDuration));
    }

    private static Tween? GetTween(TransitionItem item, Rect element, bool isIntro, ref float callbackDelays)
    {
        var (away, duration) = (new Vector3(item.TargetScale), item.TweenDuration);
        switch (item.TransitionType)
        {
            case UITransitionType.scale:
                return isIntro ? ScaleBetween(away, Vector3.One) : ScaleBetween(Vector3.One, away);
            case UITransitionType.scaleFromTo:
                return ScaleBetween(item.ScaleStart, item.ScaleFinal);
            case UITransitionType.move:
                element.Position = isIntro ? item.TargetPos : item.CachedPos;
                return Paced(element.TweenPosition(isIntro ? item.CachedPos : item.TargetPos, duration));
            case UITransitionType.callback:
                if (element.Get<ITransitionable>()?.StartTransitions(isIntro) is not { } own) return null;

                callbackDelays += own.SeqLength;
                return own.Sequence?.SetDelay(item.Delay);
            default:
                throw new ArgumentOutOfRangeException(nameof(item), item.TransitionType, null);
        }

        Tween ScaleBetween(Vector3 from, Vector3 to)
        {
            element.Transform.LocalScale = from;
            return Paced(element.Transform.TweenScale(to, duration));
        }

        Tween Paced(Tween tween) => tween.SetDelay(item.Delay).SetEase(item.EaseType);
    }

    private void Stagger(List<TransitionItem> items)
    {
        for (var i = 0; i < items.Count; i++) items[i].TweenPosition = i * _tweenInterval;
    }

    private IEnumerable<(TransitionItem Item, Rect Element)> Assigned(List<TransitionItem> items)
    {
        foreach (var item in items)
        {
            if (item.TargetUIItem is { } element) yield return (item, element);
            else Log.Warning("Target ui item was not assigned!", this);
        }
    }
}
