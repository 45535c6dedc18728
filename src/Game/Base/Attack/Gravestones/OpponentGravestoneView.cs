/*
 * Shows the attacker's loss as a reward above a stone that can be tapped. Initialize has to run
 * first, as it sets the text and hides it at its starting place, from where OnClaimed animates it.
 * The handler awaits OnClaimed and then destroys the stone.
 */
namespace Gameplay.BaseAttackDefenceFeature.OpponentGravestones;

/// <summary>The stone of a raider who failed.</summary>
public sealed class OpponentGravestoneView : WorldSpaceButton
{
    private const float TextRise = 120;

    [Authored] public Transform _graveStoneMesh = null!;
    [Authored] public SceneObject _feedbackVFX = null!;
    [Authored] public Label _rewardTxt = null!;

    public void Initialize(BaseDefenceData data)
    {
        _feedbackVFX.SetActive(false);
        _rewardTxt.Text = $"+{Math.Abs((long)data.Stolen)}{BaseInfoUI.BrainOrbTag}";
        (_rewardTxt.Color, _rewardTxt.Rect.Position) = (Color.White.WithAlpha(0), Vector2.Zero);
    }

    /// <summary>Shows the reward and sinks away. It ends early if the stone is destroyed.</summary>
    public async Task OnClaimed()
    {
        _feedbackVFX.SetActive(true);
        Haptics.Light();
        Sound.Play(SoundKeys.Coin);
        // The text is fully visible at 0.6 s and starts to fade at 0.7 s, so the two alpha tweens
        // do not overlap. The stone shrinks from 0.9 s to 1.25 s.
        await new Sequence()
            .Insert(0, _graveStoneMesh.PunchScale(new Vector3(0.1f, -0.1f, 0.1f), 0.5f, vibrato: 2))
            .Insert(0.1f, _rewardTxt.TweenAlpha(1, 0.5f))
            .Insert(0.1f, _rewardTxt.Rect.TweenY(TextRise, 1))
            .Insert(0.7f, _rewardTxt.TweenAlpha(0, 0.25f))
            .Insert(0.9f, _graveStoneMesh.TweenScale(0, 0.35f).SetEase(Ease.InBack))
            .Interval(0.35f)
            .InRealTime().EndWith(this);
    }
}
