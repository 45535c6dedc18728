/*
 * Sets the parts of the grave at their starting points and then tweens them to their places, with
 * effects timed in between. PlayerGrave calls ResetTransforms and then CreateAnimationSequence
 * whenever it shows the grave, and OutVfx when the loot is collected. Rise and vanishing share one
 * sequence field, and Begin stops the old sequence before it makes a new one, so that the two
 * never pull at the same transforms.
 */
namespace Grimhold.Gameplay;

/// <summary>Animates the grave breaking out of the floor, and vanishing again. Times are real seconds.</summary>
public sealed class GraveAnimator : SceneComponent
{
    /// <summary>Metres from their places at which stone, hands and chests begin.</summary>
    private const float StoneDepth = 1, HandDepth = 0.8f, ChestHeight = 4;

    private const float HandStagger = 0.2f, ChestStagger = 0.05f, GlowTime = 1.5f;

    [Authored] public Transform _content = null!;
    [Authored] public Transform _graveStoneMesh = null!;
    [Authored] public Transform[] _lootboxes = [];
    [Authored] public Transform[] _hands = [];

    /// <summary>The glow that comes last.</summary>
    [Authored] public Transform _vfxTransform = null!;

    [Authored] public Effect _chunksVFX = null!;
    [Authored] public Effect _claimVfx = null!;
    [Authored] public SceneObject _cracks = null!;

    /// <summary>The times at which stone, chunks, hands and chests appear.</summary>
    [Authored] public float initialTime = 0.2f, vfxInsertTime = 0.2f, handInsertTime = 0.5f, lootInsertTime = 0.9f;

    private Sequence? _sequence;

    public void ResetTransforms()
    {
        // OutVfx leaves the content at scale zero, so a grave shown again would otherwise rise
        // unseen.
        _content.LocalScale = Vector3.One;
        _graveStoneMesh.LocalScale = _vfxTransform.LocalScale = Vector3.Zero;
        _vfxTransform.Object.SetActive(false);
        _cracks.SetActive(false);
        SetHeight(_graveStoneMesh, -StoneDepth);
        foreach (var hand in _hands) SetHeight(hand, -HandDepth);
        foreach (var chest in _lootboxes)
        {
            chest.LocalScale = Vector3.Zero;
            SetHeight(chest, ChestHeight);
        }
    }

    /// <summary>
    /// Needs the pose of ResetTransforms first: the tweens name only their end values, so from the
    /// finished pose nothing would seem to rise.
    /// </summary>
    public void CreateAnimationSequence()
    {
        var rise = Begin()
            .Insert(initialTime, _graveStoneMesh.TweenScale(1, 0.5f).SetEase(Ease.OutBack))
            .Insert(initialTime, _graveStoneMesh.TweenLocalY(0.1f, 0.4f))
            .Insert(initialTime, () => _cracks.SetActive(true))
            .Insert(vfxInsertTime, _chunksVFX.Play)
            .Insert(GlowTime, () => _vfxTransform.Object.SetActive(true))
            .Insert(GlowTime, _vfxTransform.TweenScale(1, 0.35f).SetEase(Ease.OutBack));

        // With the default times the hands start at 0.5, 0.7 and 0.9 seconds, and so on.
        for (var i = 0; i < _hands.Length; i++)
            rise.Insert(handInsertTime + i * HandStagger, _hands[i].TweenLocalY(0, 0.4f).SetEase(Ease.InOutQuad));

        for (var i = 0; i < _lootboxes.Length; i++)
        {
            // The first chest starts at 0.9 seconds by default, the second at 0.95; each grows
            // while it drops from ChestHeight.
            var time = lootInsertTime + i * ChestStagger;
            rise.Insert(time, _lootboxes[i].TweenScale(1, 0.5f).SetEase(Ease.OutBack))
                .Insert(time, _lootboxes[i].TweenLocalY(0, 0.5f).SetEase(Ease.OutBounce));
        }
    }

    /// <summary>
    /// The shrinking takes 0.5 seconds, which fits into the second that PlayerGraveSpawner waits
    /// before it hides the grave.
    /// </summary>
    public void OutVfx() =>
        Begin().Insert(0, _content.TweenScale(0, 0.5f).SetEase(Ease.InBack)).Insert(0.2f, _claimVfx.Play);

    private static void SetHeight(Transform part, float y) => part.LocalPosition = part.LocalPosition with { Y = y };

    private Sequence Begin()
    {
        _sequence?.Stop();
        return _sequence = new Sequence().InRealTime().EndWith(Object);
    }
}
