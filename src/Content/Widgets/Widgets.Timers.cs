using UI;

namespace Grimhold.Content;

/// <summary>Labels and pills that count down.</summary>
public static partial class Widgets
{
    /// <summary>
    /// A label that ticks by itself after <see cref="CountdownView.StartCountdown(TimeSpan, Action?, string?)"/>. For a
    /// time that a feature counts itself, any label takes <see cref="TimeLabels.SetTimeLeft"/>. Neither makes garbage.
    /// </summary>
    public static Label AddCountdown(this SceneComponent parent, string name, TextStyle style)
    {
        var label = parent.AddLabel(name, "", style);
        label.Object.Add(new CountdownView { _text = label });
        return label;
    }

    /// <summary>The same on a small dark pill, whose object carries the <see cref="CountdownView"/>.</summary>
    public static Image AddCountdownPill(this SceneComponent parent, float width = 124, float height = 38)
    {
        var (pill, label) = parent.AddTimeFace("Countdown", width, height);
        pill.Object.Add(new CountdownView { _text = label });
        return pill;
    }

    /// <summary>A pill run by a <see cref="ProgressTimerView"/>, which counts in hours and never in days.</summary>
    /// <param name="usesFormat">The time goes into a text that the owner sets.</param>
    public static Image AddTimerPill(
        this SceneComponent parent, string name, float width, float height, out ProgressTimerView timer,
        bool usesFormat = false)
    {
        var (pill, label) = parent.AddTimeFace(name, width, height);
        timer = pill.Object.Add(new ProgressTimerView { _timerLabel = label, _useLabelFormat = usesFormat });
        return pill;
    }

    private static (Image Pill, Label Time) AddTimeFace(
        this SceneComponent parent, string name, float width, float height)
    {
        var pill = parent.AddRoundPill(name, width, height);
        pill.BorderScale = MathF.Min(1, pill.BorderScale);
        var style = TextStyles.Caption with { Size = MathF.Min(height * 0.6f, 36), Outline = 3 };
        return (pill, pill.AddLabel("Time", "", style).Stretch(height / 4, 0, height / 4, 2));
    }
}
