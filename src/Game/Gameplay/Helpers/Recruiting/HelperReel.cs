namespace Grimhold.Gameplay;

/// <summary>A slot machine's reel of helpers, which stops on the recruited one. It runs in real time.</summary>
public sealed class HelperReel : SceneComponent
{
    private const float SecondsBeforeSpin = 0.35f;

    [Authored] public int scrollItemsCount = 14;

    /// <summary>Seconds of the spin.</summary>
    [Authored] public float scrollTime = 1.6f;

    /// <summary>Maps progress in time to progress of the spin.</summary>
    [Authored] public Curve scrollCurve = Curve.Linear();

    /// <summary>What moves, with the pictures below it.</summary>
    [Authored] public Rect scrollTransform = null!;

    /// <summary>The picture on which it stops. The others are copies.</summary>
    [Authored] public Image scrolImage = null!;

    private readonly List<Image> _copies = [];

    public IEnumerator<Wait> Spin(HelperData recruit)
    {
        Fill(recruit);
        var length = (scrollItemsCount - 1) * scrolImage.Rect.Height;
        scrollTransform.Position = new Vector2(0, length);
        yield return Wait.RealSeconds(SecondsBeforeSpin);

        var passed = 0;
        for (var seconds = 0f; seconds < scrollTime;)
        {
            yield return Wait.NextFrame();

            seconds += Time.RealDelta;
            var share = Mathf.Clamp01(scrollCurve.Evaluate(seconds / scrollTime));
            scrollTransform.Position = new Vector2(0, length * (1 - share));
            if (Mathf.RoundToInt(share * scrollItemsCount) == passed) continue;

            passed = Mathf.RoundToInt(share * scrollItemsCount);
            Haptics.Selection();
            Sound.Play(SoundKeys.DepositTick);
        }
    }

    private void Fill(HelperData shown)
    {
        scrolImage.Sprite = shown.icoSprite;
        while (_copies.Count < scrollItemsCount - 1)
        {
            _copies.Add(scrolImage.Copy(scrollTransform.Object));
            _copies[^1].Rect.Position -= new Vector2(0, _copies.Count * scrolImage.Rect.Height);
        }

        foreach (var copy in _copies)
        {
            shown = HelpersController.instance.GetDifferentRandomData(shown);
            copy.Sprite = shown.icoSprite;
        }
    }
}
