namespace Grimhold.Ui;

/// <summary>
/// Marks a popup, menu or window that has the player's attention while it is shown. Whatever opens by itself waits for
/// <see cref="Turn"/>, so that it never lands on another. Where one comes or goes under the finger, no price is taken
/// for a second.
/// </summary>
public sealed class ScreenOwner : SceneComponent
{
    /// <summary>Real seconds in which a screen that has closed may still hand over to the next of its flow.</summary>
    private const double Handover = 0.25;

    private static int _shown;
    private static double _nextTurn;

    static ScreenOwner() => Statics.OnNewRun(() => (_shown, _nextTurn) = (0, 0));

    /// <summary>A menu that is about to appear counts too, and so does the loading cover.</summary>
    public static bool IsScreenTaken =>
        _shown > 0 || GameController.isOnLoading || MenusQueueController.instance?.MenusInQueueCount() > 0;

    /// <summary>Whether something may open by itself now.</summary>
    public static bool IsTurnFree => !IsScreenTaken && Time.Real.Seconds >= _nextTurn;

    /// <summary>Open the screen right after this wait: the next one who waits then finds it taken.</summary>
    public static Wait Turn(CancellationToken token = default) => Wait.Until(static () => IsTurnFree, token);

    /// <summary>For a screen that the player has asked for. It gets ahead of those that wait for their turn.</summary>
    public static Wait Vacancy(CancellationToken token) => Wait.Until(static () => !IsScreenTaken, token);

    protected override void OnEnabled()
    {
        _shown++;
        SecondTap.ExpectOnNewPrice();
    }

    protected override void OnDisabled()
    {
        (_shown, _nextTurn) = (_shown - 1, Time.Real.Seconds + Handover);
        SecondTap.ExpectOnNewPrice();
    }
}
