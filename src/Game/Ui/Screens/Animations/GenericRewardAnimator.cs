/*
 * Shows a gain as icons that burst out around one element and land on another. AnimateCurrency
 * takes icons and a label from the pool, then AnimateSingleCurrency writes their whole flight into
 * one real-time sequence, whose end parks them and raises the final callback. Take moves an item
 * from a ready queue to its moving list, and Park brings it back, so flights can overlap without
 * sharing an item. Clear, which also runs on disabling, cuts this short. An origin or destination
 * set beforehand serves calls that pass none.
 */
namespace Grimhold.Ui;

/// <summary>One flying icon of the <see cref="GenericRewardAnimator"/>.</summary>
public sealed class ImageAnimationItem : Element
{
    [Authored] public Image Img = null!;

    public Rect Tr => Rect;
}

/// <summary>Its rising amount.</summary>
public sealed class TextAnimatedItem : Element
{
    [Authored] public Label Text = null!;

    public Rect Tr => Rect;
}

/// <summary>
/// Scatters pooled icons around one element and flies them to another, with an optional "+ 25" that rises. It is for
/// gains that do not pass through the reward manager. A scene has at most one.
/// </summary>
public sealed class GenericRewardAnimator : Element
{
    private const float ScatterSeconds = 0.3f;
    private const float TextDelay = 0.5f;

    [Authored] public EditorReferences references = new();

    private static GenericRewardAnimator? _instance;

    private readonly Queue<ImageAnimationItem> _readyItems = [];
    private readonly List<ImageAnimationItem> _movingItems = [];
    private readonly Queue<TextAnimatedItem> _readyTexts = [];
    private readonly List<TextAnimatedItem> _movingTexts = [];
    private readonly List<Sequence> _playingSequences = [];
    /// <summary>
    /// Both stay in force until they are set again; a flight does not use them up.
    /// </summary>
    private Rect? _nextOrigin;
    private Rect? _nextDestination;
    /// <summary>
    /// Read only while a sequence is being built, so a later call with another radius leaves
    /// running flights alone.
    /// </summary>
    private float _circleSize;

    /// <summary>
    /// Searches the active scene again once the remembered animator is gone, and gives null if
    /// there is none.
    /// </summary>
    public static GenericRewardAnimator? Instance =>
        _instance = _instance.IfAlive() ?? Scenes.Active.Find<GenericRewardAnimator>();

    /// <summary>
    /// Null selects this animator's own rect, which then takes the place of any earlier origin.
    /// </summary>
    public void SetNextOrigin(Rect? origin) => _nextOrigin = origin ?? Rect;

    public void SetNextDestination(Rect? dest) => _nextDestination = dest ?? Rect;

    public Transform FindRootCanvasTransform(Transform t) => Canvas.RootOf(t.Object)?.Transform ?? t;

    /// <param name="qty">The amount on the label.</param>
    /// <param name="steps">The number of icons.</param>
    /// <param name="tickCallback">Called at the arrival of each icon.</param>
    /// <param name="circleSize">The radius of the scatter, in units.</param>
    /// <param name="waitTime">Seconds between the first two icons; later ones follow faster.</param>
    public void AnimateCurrency(
        int qty, int steps, Rect? origin, Rect? destination, Vector2 size, bool useText, bool useCurrency,
        Action? tickCallback = null, Action? finalCallback = null, float delay = 0, Transform? parent = null,
        float circleSize = 200, Sprite? icon = null, float waitTime = 0.1f)
    {
        // With nothing to show, the final callback runs before this method returns: the delay is
        // skipped and no tick is raised.
        if (steps == 0 || qty == 0)
        {
            finalCallback?.Invoke();
            return;
        }

        origin ??= _nextOrigin ?? Rect;
        parent ??= FindRootCanvasTransform(origin.Transform);
        _circleSize = circleSize;

        var icons = new List<ImageAnimationItem>();
        while (useCurrency && icons.Count < steps)
        {
            // Size and sprite are set on every use, because a pooled icon keeps those of its last
            // flight, or no sprite after Clear.
            var item = Take(references.BaseItem, _readyItems, _movingItems, origin, parent, Vector3.Zero);
            (item.Img.Rect.Size, item.Img.Sprite) = (size, icon ?? references.BaseItem.Img.Sprite);
            icons.Add(item);
        }

        var text = useText
            ? Take(references.BaseText, _readyTexts, _movingTexts, origin, parent, new Vector3(0, 100, 0))
            : null;
        text?.Tr.Size = new Vector2(circleSize);
        text?.Text.Text = $"+ {qty}";
        AnimateSingleCurrency(
            text, icons, destination ?? _nextDestination ?? Rect, tickCallback, finalCallback, delay, waitTime);
    }

    /// <summary>
    /// Takes over the items it is given: at the end they go into the pool, even if they did not
    /// come from it.
    /// </summary>
    public void AnimateSingleCurrency(
        TextAnimatedItem? text, List<ImageAnimationItem> currencyIcons, Rect destination,
        Action? displayUpdateFunction, Action? finalCallback, float delay = 0, float waitTime = 0.1f)
    {
        var sequence = new Sequence().InRealTime();
        _playingSequences.Add(sequence);
        if (text is not null) sequence.Insert(delay + TextDelay, () => Raise(text));
        // Without icons nothing else would hold the sequence open, and its end would park the
        // label as soon as it is raised.
        if (currencyIcons.Count == 0) sequence.Interval(1);

        var leavesAt = delay + ScatterSeconds;
        foreach (var (i, icon) in currencyIcons.Index())
        {
            // With no delay and the default wait, the first icon leaves at 0.3 s and lands at 1.0;
            // the second leaves at 0.4, flies 0.68 and lands at 1.08. The flight stops shrinking
            // at 0.1 s, and the gap at 0. Once the gap is below 0.02 s, a later icon can land
            // before an earlier one.
            var seconds = MathF.Max(0.7f - 0.02f * i, 0.1f);
            var scattered = icon.Tr.Position + Rng.Looks.InCircle() * _circleSize;
            sequence.Insert(delay, () => icon.Object.SetActive(true))
                .Insert(delay, icon.Tr.TweenPosition(scattered, ScatterSeconds))
                .Insert(leavesAt, icon.Transform.TweenPosition(destination.Transform.Position, seconds))
                .Insert(leavesAt + seconds, () =>
                {
                    // Only hidden here; it returns to the pool when the whole sequence ends.
                    icon.Object.SetActive(false);
                    displayUpdateFunction?.Invoke();
                });
            leavesAt += MathF.Max(waitTime - 0.005f * i, 0);
        }

        sequence.OnComplete(() =>
        {
            // The bookkeeping comes before the final callback, so that a callback which starts
            // another flight finds these items ready.
            _playingSequences.Remove(sequence);
            foreach (var icon in currencyIcons) Park(icon, _readyItems, _movingItems);
            if (text is not null) Park(text, _readyTexts, _movingTexts);
            finalCallback?.Invoke();
        });
    }

    /// <summary>Ends all flights without their callbacks, and takes the icons and labels back.</summary>
    public void Clear()
    {
        // Stop must not raise OnComplete, which removes from this very list and would break the
        // loop.
        foreach (var sequence in _playingSequences) sequence.Stop();
        _playingSequences.Clear();
        // Loops over a copy, since Park removes from the list.
        foreach (var icon in _movingItems.ToArray())
        {
            icon.Img.Sprite = null;
            Park(icon, _readyItems, _movingItems);
        }

        foreach (var text in _movingTexts.ToArray()) Park(text, _readyTexts, _movingTexts);
    }

    protected override void OnWake()
    {
        // The first animator stays; a second one destroys its own object.
        if (_instance.IsAlive() && _instance != this) Object.Destroy();
        else _instance = this;
    }

    protected override void OnDisabled() => Clear();

    protected override void OnGone()
    {
        // A destroyed duplicate must not clear the entry of the one that stays.
        if (_instance == this) _instance = null;
    }

    private static void Raise(TextAnimatedItem text)
    {
        // An earlier use may have left the label faded. Both tweens below belong to the label,
        // which lets Park stop them.
        text.Text.Alpha = 1;
        text.Object.SetActive(true);
        text.Transform.TweenLocalY(text.Transform.LocalPosition.Y + 200, 1).EndWith(text);
        text.Text.TweenAlpha(0, 2).EndWith(text);
    }

    /// <summary>Returns a hidden item that stands at an offset from the origin.</summary>
    private T Take<T>(T template, Queue<T> ready, List<T> moving, Rect origin, Transform parent, Vector3 offset)
        where T : Element
    {
        // Items in flight hang under a foreign parent and idle ones can be destroyed too, so a
        // dead one is dropped here and a fresh copy made.
        var item = ready.TryDequeue(out var idle) && idle.IsAlive() ? idle : template.Copy(Object, active: false);
        item.Object.SetParent(parent.Object);
        item.Transform.LocalScale = Vector3.One;
        item.Transform.Position = origin.Transform.ToWorld(offset);
        moving.Add(item);
        return item;
    }

    private void Park<T>(T item, Queue<T> ready, List<T> moving) where T : Element
    {
        // Comes before the check, so that a destroyed item leaves the moving list as well but
        // never enters the queue.
        moving.Remove(item);
        if (!item.IsAlive()) return;

        // A label is still fading, and would go on doing so in its next use.
        Tween.Stop(item);
        item.Object.SetActive(false);
        item.Object.SetParent(references.DefaultLayer.Object);
        item.Transform.LocalScale = Vector3.One;
        ready.Enqueue(item);
    }

    public sealed class EditorReferences
    {
        public ImageAnimationItem BaseItem = null!;
        public TextAnimatedItem BaseText = null!;

        /// <summary>The parent of idle items.</summary>
        public Rect DefaultLayer = null!;
    }
}
