/*
 * Builds a wheel from its segment configs and plays the spins asked for by signal. A start signal
 * for its own type runs Spin, which waits for the slide, turns the disc with TurnTo, highlights
 * the prize and fires the end signal. The sender chooses the segment; the view only turns to the
 * given index. SetUp has to come first, since it fills the segments and subscribes.
 */
using Meta.LuckyWheel;
using static Grimhold.Meta.LuckyWheelSignals;

namespace Grimhold.Meta;

/// <summary>A wheel that turns clockwise, in real time, until the drawn segment is under its pointer.</summary>
public sealed class LuckyWheelView : Element
{
    public const string ScaleUpTrigger = "scaleUp";
    public const string ScaleDownTrigger = "scaleDown";

    private const float ShortestTickInterval = 0.1f;

    [Authored] public LuckyWheelSegmentView segmentSample = null!;
    [Authored] public Transform rotatable = null!;
    [Authored] public Transform arrowView = null!;
    [Authored] public Animator spinAnim = null!;
    [Authored] public SceneObject spinVfx = null!;

    /// <summary>Maps progress in time to progress of the spin.</summary>
    [Authored] public Curve spinCurve = Curve.Linear();

    [Authored] public float spinDuration = 4;

    /// <summary>Full turns before it stops.</summary>
    [Authored] public int spinsMin = 3;

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly LuckyWheelManager _manager = null!;

    private readonly List<LuckyWheelSegmentView> segments = [];
    private LuckyWheelType wheelType;
    private double lastVibroTime;
    private IDisposable? _spins;

    /// <summary>A spin waits while the wheel slides into place.</summary>
    public bool IsTransitioning { get; set; }

    /// <summary>The angle of the disc, in degrees. It goes on below -360 during a spin.</summary>
    public float Angle { get; private set; }

    /// <summary>Builds the segments. Call it once.</summary>
    public void SetUp(List<LuckyWheelSegmentConfig> segmentConfigs, LuckyWheelType type)
    {
        wheelType = type;
        foreach (var (index, config) in segmentConfigs.Index())
        {
            var segment = segmentSample.Copy(segmentSample.Object.Parent, active: true);
            segment.SetSizeAndRotation(index, segmentConfigs.Count);
            segment.SetReward(_manager.GetSegmentReward(config.RewardId), config.IsJackpot);
            segments.Add(segment);
        }

        _spins = _signalBus.Subscribe<LuckyWheelSpinStartSignal>(signal =>
        {
            if (signal.WheelType == wheelType) Spin(signal.SegmentIndex).Forget();
        });
    }

    protected override void OnGone() => _spins?.Dispose();

    private async Task Spin(int segmentIndex)
    {
        await Wait.While(() => IsTransitioning, LifeToken);
        // An index past the last segment skips the show but still gets its end signal. The test
        // also keeps TurnTo from dividing by a count of 0.
        if (segmentIndex < segments.Count)
        {
            ShowSpinning(true);
            // A turn that reports false ends the spin here, with neither highlight nor end signal.
            if (!await TurnTo(segmentIndex)) return;

            ShowSpinning(false);
            await segments[segmentIndex].DoHighlight();
        }

        _signalBus.Fire<LuckyWheelSpinEndedSignal>();
    }

    private Tween TurnTo(int segmentIndex)
    {
        var segmentAngle = 360f / segments.Count;
        // Folds the old angle into 0 to 360 without a visible change, then aims below zero to turn
        // clockwise. With 8 segments, index 2 and 3 full turns, the end is -(45 * 2 + 1080) =
        // -1170, which looks like -90 and brings the slice built at +90 to the top. The next spin
        // then starts from 270.
        var (start, end) = ((Angle % 360 + 360) % 360, -(segmentAngle * segmentIndex + spinsMin * 360));
        // At rest the pointer is over the middle of a slice, so the first border is half a segment
        // away.
        var nextJump = start - segmentAngle / 2;

        return Tween.Number(0, 1, spinDuration, progress =>
        {
            Angle = start + (end - start) * Mathf.Clamp01(spinCurve.Evaluate(progress));
            rotatable.LocalEuler = new(0, 0, Angle);
            if (nextJump <= Angle) return;

            while (nextJump > Angle) nextJump -= segmentAngle;
            // A long frame may pass several borders, and the pointer still jumps once.
            JumpPointer();
        }).SetEase(Ease.Linear).InRealTime().EndWith(Object);
    }

    private void ShowSpinning(bool isSpinning)
    {
        var trigger = isSpinning ? ScaleUpTrigger : ScaleDownTrigger;
        spinAnim.ResetTrigger(trigger);
        spinAnim.Trigger(trigger);
        spinVfx.SetActive(isSpinning);
    }

    private void JumpPointer()
    {
        Tween.Stop(arrowView);
        new Sequence().InRealTime().SetTarget(arrowView).EndWith(Object)
            .Append(arrowView.TweenLocalRotation(new Vector3(0, 0, 40), 0.1f))
            .Append(arrowView.TweenLocalRotation(Vector3.Zero, 0.25f).SetEase(Ease.InOutQuad));
        // A fast wheel passes borders more often than this, so vibration and click are held back
        // while the pointer's jump is not.
        if (Time.Real.Seconds - lastVibroTime <= ShortestTickInterval) return;

        lastVibroTime = Time.Real.Seconds;
        GearsManager.DoVibrate();
        Sound.Play(SoundKeys.Click);
    }
}
