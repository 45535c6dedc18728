/*
 * Shows the state of a running raid without deciding any of it. The time is polled from the given
 * timer at each update, while the rating, the time-out, the death and the win are pushed in
 * through the interface. Opening resets what an earlier raid may have left on the panel, and needs
 * the properties to be set by then.
 */
namespace Grimhold.Base;

public interface IBaseInvasionPanel : IScreen
{
    void ShowTimeOut();

    void ShowPlayerDead();

    void UpdateRating(int value);

    void ShowWin();
}

public sealed class BaseInvasionProperties(
    UserBaseRankedData baseData, UserBaseRankedData playerData, ITimerProvider timeLeft, int[] ratingMilestones)
    : ScreenPropertiesBase
{
    public UserBaseRankedData BaseData => baseData;

    public UserBaseRankedData PlayerData => playerData;

    public ITimerProvider InvasionTimeLeft => timeLeft;

    public int[] RatingMilestones => ratingMilestones;
}

/// <summary>The heads-up display of a raid: the opponent, the time left, and the orbs against the milestones.</summary>
public sealed class BaseInvasionPanel : UIScreen<BaseInvasionProperties>, IBaseInvasionPanel
{
    [Authored] public Label _timerLabel = null!;
    [Authored] public InvasionRatingUI _rating = null!;
    [Authored] public SceneObject _timeOutView = null!, _deadView = null!;
    [Authored] public BasePlayerProfile _playerWidget = null!;

    public override ScreenType ScreenType => ScreenType.Panel;

    public void ShowTimeOut() => _timeOutView.SetActive(true);

    public void ShowPlayerDead() => _deadView.SetActive(true);

    /// <summary>
    /// The last milestone is the bar's maximum, so the bar is full when that one is reached. An
    /// empty array of milestones would throw here.
    /// </summary>
    public void UpdateRating(int value) => _rating.SetRating(value, Properties.RatingMilestones[^1]);

    /// <summary>Only plays a sound: the full bar and the broken tube already show the win.</summary>
    public void ShowWin() => Sound.Play(SoundKeys.WorldWon);

    protected override void OnOpening()
    {
        SetTimer(Properties.InvasionTimeLeft.GetSecondsTime());
        // The milestones go in before the first rating, because the icons are compared with them.
        _rating.SetMilestones(Properties.RatingMilestones, 0);
        UpdateRating(0);
        _timeOutView.SetActive(false);
        _deadView.SetActive(false);
        _playerWidget.SetData(Properties.BaseData);
    }

    protected override void OnUpdate() => SetTimer(Properties.InvasionTimeLeft.GetSecondsTime());

    /// <summary>The last field is hundredths, although it has three digits.</summary>
    private void SetTimer(float left)
    {
        // Splits the seconds by truncating: 75.5 gives 1 minute, 15 seconds and 50 hundredths,
        // shown as 01:15:050.
        var (minutes, seconds) = ((int)(left / 60), (int)(left % 60));
        var hundredths = (int)((left - 60 * minutes - seconds) * 100);

        // The text is put together on the stack, as this runs at each update. The usual text takes
        // nine characters, which leaves room for longer minutes.
        Span<char> text = stackalloc char[24];
        var length = Write(text, minutes, "D2");
        text[length++] = ':';
        length += Write(text[length..], seconds, "D2");
        text[length++] = ':';
        length += Write(text[length..], hundredths, "D3");
        _timerLabel.SetText(text[..length]);

        static int Write(Span<char> into, int number, string format) =>
            number.TryFormat(into, out var written, format) ? written : 0;
    }
}
