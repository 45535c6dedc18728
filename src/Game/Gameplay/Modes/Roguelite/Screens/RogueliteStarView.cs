namespace Grimhold.Gameplay;

/// <summary>One level of a perk on its card. It sparkles at the moment that this level is taken.</summary>
public sealed class RogueliteStarView : Element
{
    /// <summary>Real seconds until the first of two stars that are taken at once sparkles, and the second.</summary>
    private const float FirstOfTwo = 0.25f, SecondOfTwo = 0.5f;

    [Authored] public SceneObject _activeObject = null!;
    [Authored] public SceneObject _inactiveObject = null!;

    /// <summary>The canvas group of the lit star.</summary>
    [Authored] public Group _canvasGroup = null!;

    /// <summary>Pulses the lit star while it is enabled.</summary>
    [Authored] public SinFader _pulse = null!;

    [Authored] public Effect _shineParticle = null!;

    private RogueliteBuffType _buffType;
    private int _buffLevel;

    public void SetStarState(bool isLit)
    {
        _activeObject.SetActive(isLit);
        _inactiveObject.SetActive(!isLit);
    }

    public void SetShineState(bool isShining) => (_pulse.Enabled, _canvasGroup.Alpha) = (isShining, 1);

    /// <param name="level">The level of the perk that this star stands for.</param>
    public void ListenShineState(RogueliteBuffType perk, int level)
    {
        (_buffType, _buffLevel) = (perk, level);
        RogueliteData.OnBuffLevelChanged += OnBuffLevelChanged;
    }

    protected override void OnDisabled() => RogueliteData.OnBuffLevelChanged -= OnBuffLevelChanged;

    private void OnBuffLevelChanged(RogueliteBuffType perk, int increaseAmount)
    {
        var level = RogueliteUtils.Data.GetBuffLevel(perk);
        if (perk != _buffType || level < _buffLevel) return;

        RogueliteData.OnBuffLevelChanged -= OnBuffLevelChanged;
        SetStarState(true);
        SetShineState(false);
        if (increaseAmount == 1) Sparkle();
        else Tween.Delay(level > _buffLevel ? FirstOfTwo : SecondOfTwo, Sparkle).InRealTime().EndWith(Object);
    }

    private void Sparkle()
    {
        _shineParticle.Play();
        _activeObject.Transform.PunchScale(new Vector3(0.8f), 0.4f, vibrato: 1).InRealTime();
    }
}
