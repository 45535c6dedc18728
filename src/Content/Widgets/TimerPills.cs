namespace Grimhold.Content;

/// <summary>Countdowns to a date, in hours, minutes and seconds.</summary>
public static class TimerPills
{
    /// <summary>A dark pill whose label is run by the <see cref="ProgressTimerView"/> on it.</summary>
    /// <param name="usesFormat">The time goes into a text that the owner sets.</param>
    public static Image AddTimerPill(
        this SceneComponent parent, string name, float width, float height, out ProgressTimerView timer,
        bool usesFormat = false)
    {
        var pill = parent.AddImage(name, Skin.Pill).Sized(width, height);
        pill.BorderScale = MathF.Min(1, height / Skin.Pill.Height);
        var style = TextStyles.Caption with { Size = MathF.Min(height * 0.6f, 36), Outline = 3 };
        var label = pill.AddLabel("Time", "", style).Stretch(height / 4, 0, height / 4, 2);
        timer = pill.Object.Add(new ProgressTimerView { _timerLabel = label, _useLabelFormat = usesFormat });
        return pill;
    }
}
