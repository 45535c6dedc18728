/*
 * Turns the text of --script into a list of actions and later performs them on a ScriptedRun. Read
 * splits the text and ReadStep matches each step by its words, parsing numbers, durations and key
 * names with the readers of Options. Play then only invokes the finished actions in order.
 */
using static Grimhold.Desktop.Options;

namespace Grimhold.Desktop;

/// <summary>
/// Steps that play the game automatically. All of them are read and checked before the first is taken.
/// </summary>
internal sealed class Script(IReadOnlyList<Action<ScriptedRun>> steps)
{
    /// <summary>Ten years, in hours.</summary>
    private const float LongestSkip = 87_600;

    /// <exception cref="CannotGoOnException">Names the step that cannot be read.</exception>
    public static Script Read(string text)
    {
        // Empty steps vanish, so a closing semicolon does no harm. The split knows no quotes: a
        // semicolon cannot be part of a typed text or a file name.
        var steps = text.Split([';', '\n'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        // The spread runs ReadStep over the whole list at once. Left as a lazy query, a bad step
        // would be noticed only in the middle of play.
        return new([.. steps.Select(ReadStep)]);
    }

    public void Play(ScriptedRun run)
    {
        foreach (var step in steps)
        {
            step(run);
        }
    }

    /// <summary>
    /// Words are matched by count as well as by name. A failed guard falls through to the last arm,
    /// so "level 0" is reported as an unknown step, whereas "level x" throws in ReadNumber. The
    /// arms for type and picture cut their text from the whole step, which keeps the spaces inside
    /// it. Room names are passed on unchecked.
    /// </summary>
    private static Action<ScriptedRun> ReadStep(string step) =>
        step.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
        {
            ["wait", var seconds] => With(ReadSeconds(seconds), (run, time) => run.Wait(time)),
            ["press", var x, var y] => With(Place(x, y), (run, place) => run.Press(place)),
            ["down", var x, var y] => With(Place(x, y), (run, place) => run.Down(place)),
            ["move", var x, var y] => With(Place(x, y), (run, place) => run.Move(place)),
            ["up"] => run => run.Up(),
            ["drag", var x, var y, var toX, var toY, .. { Length: <= 1 } rest] => With(
                (From: Place(x, y), To: Place(toX, toY), Seconds: SecondsOr(0.3f, rest)),
                (run, drag) => run.Drag(drag.From, drag.To, drag.Seconds)),
            ["wheel", var x, var y, var notches] => With(
                (Place: Place(x, y), Notches: ReadNumber<float>(notches)),
                (run, turn) => run.TurnWheel(turn.Place, turn.Notches)),
            ["key", var name, .. { Length: <= 1 } rest] => With(
                (Key: ReadName<Key>(name, "key"), Seconds: SecondsOr(0, rest)),
                (run, stroke) => run.HoldKey(stroke.Key, stroke.Seconds)),
            ["type", _, ..] => run => run.Type(step["type".Length..].TrimStart()),
            ["picture", _, ..] => run => run.SavePicture(step["picture".Length..].TrimStart()),
            ["pictures", var count, var seconds, var folder] => With(
                (Count: ReadNumber<int>(count), Seconds: ReadSeconds(seconds)),
                (run, series) => run.SavePictures(series.Count, series.Seconds, folder)),
            ["autoplay", ("on" or "off") and var state] => run => run.Autoplay(state == "on"),
            ["until", var room] => run => run.PlayUntilOpen(room),
            ["level", var number] when ReadNumber<int>(number) is > 0 and var level => run => run.JumpToLevel(level),
            ["green"] => run => run.EnterGreenWorld(),
            ["open-rooms"] => run => run.OpenAllRooms(),
            ["rooms", var folder] => run => RoomPictures.Save(run, folder),
            ["prices"] => run => run.PrintPrices(),
            ["go", var x, var z] => With(Place(x, z), (run, place) => run.PutHeroAt(new(place.X, 0, place.Y))),
            ["skip", var hours] when ReadSeconds(hours) is <= LongestSkip and var time => run => run.SkipHours(time),
            _ => throw new CannotGoOnException($"The script cannot \"{step}\"; --help lists its steps."),
        };

    /// <summary>
    /// The values are arguments, so they are parsed when the step is read and not when it is
    /// performed. A parse written inside the lambda would put its error off until play.
    /// </summary>
    private static Action<ScriptedRun> With<T>(T values, Action<ScriptedRun, T> step) => run => step(run, values);

    private static Vector2 Place(string x, string y) => new(ReadNumber<float>(x), ReadNumber<float>(y));

    /// <summary>
    /// The patterns let through at most one extra word: "key W" gives the usual 0, "key W 2" gives
    /// 2.
    /// </summary>
    private static float SecondsOr(float usual, string[] rest) => rest is [var seconds] ? ReadSeconds(seconds) : usual;
}
