/*
 * Tracks the hidden parts of a plant in hiddenList, a queue of slot indexes in the order in which
 * they were hidden. A pick puts its index at the end and shrinks that part; a filled slot only
 * starts Regrow, which works off the whole queue one part at a time, not just the slot that
 * filled. OnWake has to run first, since anims and originalScales share their indexes with
 * treeParts and are empty until then.
 */
namespace Grimhold.Gameplay;

/// <summary>Shrinks a part of a plant when its slot is picked, and grows the parts back when a slot fills.</summary>
public sealed class GrowingObjectHelper : SceneComponent
{
    private const float VisibleEps = 0.000001f;

    /// <summary>One for each slot.</summary>
    [Authored] public Transform?[] treeParts = [];

    /// <summary>In seconds, like all its times.</summary>
    [Authored] public float shrinkTime = 0.3f, regrowTime = 0.5f;

    [Authored] public Curve shrinkCurve = Curve.EaseInOut(), regrowCurve = Curve.EaseInOut();
    [Authored] public float initialRegrowDelay, delayBetweenRegrows = 0.1f;
    [Authored] public bool useUnscaledTime = true;

    /// <summary>The part that was hidden last grows first.</summary>
    [Authored] public bool reverseRegrow = true;

    private readonly List<int> hiddenList = [];
    private TransformChangeWithTimeAction?[] anims = [];
    private Vector3[] originalScales = [];
    private bool isRegrowing;

    public void HandleCollectedIndex(int index)
    {
        if (PartAt(index) is null) return;

        // Removing it first keeps an index in the queue once and moves a repeated pick to the end.
        // After picks 2, 0, 1 the parts grow back as 1, 0, 2 with reverseRegrow, else as 2, 0, 1.
        hiddenList.Remove(index);
        hiddenList.Add(index);
        Resize(index, Vector3.Zero, shrinkTime, shrinkCurve);
    }

    public void HandleRespawnedIndex(int index)
    {
        // The squared length is compared, so a part counts as hidden only up to a scale length of
        // 0.001; one that is still shrinking is passed over.
        if (PartAt(index) is not { } part || part.LocalScale.LengthSquared() > VisibleEps) return;

        if (!hiddenList.Contains(index)) hiddenList.Add(index);
        BeginRegrow();
    }

    public void BeginRegrow()
    {
        if (!isRegrowing) Run(Regrow());
    }

    public void ResetAllToOriginal() => SetAll(hidden: false);

    public void ForceHideAll() => SetAll(hidden: true);

    protected override void OnWake()
    {
        (anims, originalScales) = (new TransformChangeWithTimeAction?[treeParts.Length], new Vector3[treeParts.Length]);
        for (var index = 0; index < treeParts.Length; index++)
        {
            if (treeParts[index] is not { } part)
            {
                Log.Error($"[GrowingObjectHelper] Missing tree part at index {index}");
                continue;
            }

            var anim =
                part.Object.Get<TransformChangeWithTimeAction>() ?? part.Object.Add<TransformChangeWithTimeAction>();
            (anim.updatePosition, anim.updateRotation, anim.updateScale) = (false, false, true);
            (anim.useCurrentScale, anim.unscaleTime) = (true, useUnscaledTime);
            (anims[index], originalScales[index]) = (anim, part.LocalScale);
        }
    }

    /// <summary>
    /// A Regrow cut short never reaches its last line, and a flag left set would make BeginRegrow
    /// do nothing from then on.
    /// </summary>
    protected override void OnDisabled() => isRegrowing = false;

    private Transform? PartAt(int index) => index >= 0 && index < treeParts.Length ? treeParts[index] : null;

    private Wait Pause(float seconds) => useUnscaledTime ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds);

    private IEnumerator<Wait> Regrow()
    {
        isRegrowing = true;
        if (initialRegrowDelay > 0) yield return Pause(initialRegrowDelay);

        // The count is read anew each round, so parts picked during the regrowth are grown back in
        // the same run.
        while (hiddenList.Count > 0)
        {
            var index = hiddenList[reverseRegrow ? ^1 : 0];
            hiddenList.Remove(index);
            if (treeParts[index]!.LocalScale.LengthSquared() < originalScales[index].LengthSquared() - VisibleEps)
            {
                Resize(index, originalScales[index], regrowTime, regrowCurve);
                yield return Pause(regrowTime);
            }

            if (delayBetweenRegrows > 0) yield return Pause(delayBetweenRegrows);
        }

        isRegrowing = false;
    }

    private void Resize(int index, Vector3 scale, float seconds, Curve curve)
    {
        var anim = anims[index]!;
        // The animation takes a difference, not a goal: a part caught at 0.4 on its way back to 1
        // gets 0.6.
        anim.additiveScaleValue = scale - treeParts[index]!.LocalScale;
        (anim.scaleChangeTime, anim.scaleChangeCurve) = (seconds, curve);
        anim.BeginChangeTransform();
    }

    private void SetAll(bool hidden)
    {
        StopRoutines();
        hiddenList.Clear();
        isRegrowing = false;
        for (var index = 0; index < anims.Length; index++)
        {
            if (anims[index] is not { } anim) continue;

            // A resize still running would go on changing the scale that is set next.
            anim.StopRoutines();
            anim.Transform.LocalScale = hidden ? Vector3.Zero : originalScales[index];
            if (hidden) hiddenList.Add(index);
        }
    }
}
