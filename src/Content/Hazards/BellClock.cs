namespace Grimhold.Content;

/// <summary>Starts and stops a countdown, and lets it be seen and heard.</summary>
public sealed class BellClock : SceneComponent
{
    /// <summary>Seconds before the end from which the countdown is shown as urgent.</summary>
    private const float LastSeconds = 5;

    [Authored] public CountDown Clock = null!;

    /// <summary>The time on the screen.</summary>
    [Authored] public SceneObject Face = null!;

    [Authored] public Transform Bell = null!;

    private Tween? _swing;

    /// <summary>Does nothing while it counts, or the player could wind it up again.</summary>
    public void Begin()
    {
        if (Clock.isActive) return;

        Clock.ResetCD(updateText: true);
        Clock.StartCD();
        Clock.cdText.Color = Color.White;
        Face.SetActive(true);
        Ring(pitch: 1.5f);
    }

    public void Stop()
    {
        Clock.ResetCD(updateText: false);
        Face.SetActive(false);
    }

    public void Tick(float secondsLeft)
    {
        var isUrgent = secondsLeft <= LastSeconds;
        Sound.Play(SoundKeys.DepositTick, isUrgent ? 1.4f : 0.7f, pitch: isUrgent ? 1.3f : 0.8f);
        if (isUrgent) Clock.cdText.Color = Palette.Red;
    }

    public void Toll()
    {
        Face.SetActive(false);
        Ring(pitch: 1);
    }

    private void Ring(float pitch)
    {
        Sound.Play(SoundKeys.Toll, pitch: pitch);
        _swing?.Finish();
        _swing = Bell.PunchRotation(new Vector3(0, 0, 28), 2, vibrato: 5);
    }
}
