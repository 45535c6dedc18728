/*
 * PlayParticles starts two timelines: one for each burst, with its stars and "+" label, and one
 * for the counter, which overlapping bursts share. The number of running bursts decides when the
 * label fades and the counter is hidden, so only the last burst to end cleans up. The counter
 * moves from the rating that the player last saw to the current one, both read from
 * LeagueStateHandler.
 */
namespace Grimhold.Meta;

/// <summary>
/// Stars burst from the middle of the screen and fly to the leagues button, whose counter then goes up. All times are
/// real seconds from the gain.
/// </summary>
public sealed class StarParticleAnimation : SceneComponent
{
    private const int MostStars = 50;
    private const float CounterDuration = 0.3f;
    private const float HideAfterFade = 0.5f;

    [Authored] public Effect _stars = null!;
    [Authored] public Attractor _psAttractor = null!;

    /// <summary>Plays on the button when the counter appears.</summary>
    [Authored] public Effect _psFeedback = null!;

    [Authored] public SceneObject _counter = null!;
    [Authored] public Label _counterText = null!;

    /// <summary>The "+3" beside the button.</summary>
    [Authored] public Label _numberOfStars = null!;

    [Authored] public Group _numberOfStarsCG = null!;
    [Authored] public float starsDelay = 0.2f, _numberOfStarsDisableTime = 3;
    [Authored] public float _feedbackDelay = 0.6f, _counterUpDelay = 1.5f, _counterDisableTime = 2;

    [Inject] private readonly LeagueStateHandler _leagueStateHandler = null!;

    /// <summary>
    /// Counts bursts that are still running, not single stars.
    /// </summary>
    private int _activeStars;
    private Sequence? _counterSequence;

    public void PlayParticles(int amount)
    {
        // The old rating must be written before UpdatePlayerRating overwrites it, or the counter
        // would have nothing to count up from.
        _counterText.SetNumber(_leagueStateHandler.PlayerRating);
        _leagueStateHandler.UpdatePlayerRating();
        // The cap holds for the particles and the label alone: a gain of 80 flies 50 stars and
        // reads "+50", while the counter still rises by 80.
        PlayBurst(Math.Min(amount, MostStars));
        _counterSequence ??= PlayCounter();
    }

    private void PlayBurst(int count)
    {
        _numberOfStars.Text = $"+{count}";
        _numberOfStarsCG.Alpha = 0;
        _numberOfStarsCG.Transform.LocalScale = Vector3.Zero;
        _activeStars++;

        NewSequence()
            .Insert(starsDelay, () => Launch(count))
            .Insert(starsDelay, _numberOfStarsCG.Transform.TweenScale(1, CounterDuration).SetEase(Ease.OutBack))
            .Insert(starsDelay, _numberOfStarsCG.TweenAlpha(1, CounterDuration))
            .Insert(_numberOfStarsDisableTime, FadeNumberOfLastBurst)
            .Insert(_numberOfStarsDisableTime + HideAfterFade, EndBurst);
    }

    private void Launch(int count)
    {
        _stars.Transform.Position = new Vector3(Screen.Size / 2, 0);
        _psAttractor.Fly(_stars, count);
    }

    private void FadeNumberOfLastBurst()
    {
        // An earlier burst leaves the label alone, since a later one is now using it.
        if (_activeStars == 1) _numberOfStarsCG.TweenAlpha(0, CounterDuration).InRealTime();
    }

    private void EndBurst()
    {
        if (--_activeStars > 0) return;

        // Clearing the field lets the next gain start a new counter; until then PlayParticles
        // keeps the existing one.
        _counterSequence?.Stop();
        (_counterSequence, _numberOfStarsCG.Alpha) = (null, 0);
        _counter.SetActive(false);
    }

    private Sequence PlayCounter()
    {
        _counter.Transform.LocalScale = Vector3.Zero;
        _counter.SetActive(true);
        // With the default times the counter grows at 0.6, changes its number at 1.5 and shrinks
        // from 2 to 2.3. The number is read only when its moment comes, so a second gain before
        // then is included.
        return NewSequence()
            .Insert(_feedbackDelay, _psFeedback.Play)
            .Insert(_feedbackDelay, _counter.Transform.TweenScale(1, CounterDuration).SetEase(Ease.OutBack))
            .Insert(_counterUpDelay, () => _counterText.SetNumber(_leagueStateHandler.PlayerRating))
            .Insert(_counterDisableTime, _counter.Transform.TweenScale(0, CounterDuration).SetEase(Ease.InBack));
    }

    private Sequence NewSequence() => new Sequence().InRealTime().EndWith(Object);
}
