/*
 * Turns the words of the command line into one immutable record that the rest of the program
 * consults. Read takes the words one at a time, replaces the record with a changed copy for each
 * option, and then checks or completes the combination. Values pass through small readers that
 * either return a usable value or throw a CannotGoOnException, whose message Program prints before
 * it returns 1. Script parses its steps with the same number, duration and name readers.
 * SaveFolder is not read but derived: it depends on the folder, profile and server and on whether
 * the run is only staged.
 */
using System.Globalization;
using Grimhold.Content;
using Grimhold.Debug;
using Grimhold.Publisher;

namespace Grimhold.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    /// <summary>
    /// The crowd size and the showcase names are filled in from the code each time this is asked
    /// for, but the options and script steps are plain text. Whoever adds one must extend the
    /// switch in Read or in Script as well as this list.
    /// </summary>
    public static string Help => $"""
        Grimhold. Drag with the mouse, or use the arrow keys or W, A, S and D, to walk; the hero shoots by himself.

          --size WxH         size of the window in pixels, 540x960 if the screen allows
          --quality LEVEL    high, medium or low, whatever the settings say
          --user-folder DIR  where the saved game and the preferences are kept
          --profile NAME     plays by other rules, with a saved game of their own: classic
          --language CODE    en, de and so on, whatever the settings say
          --server URL       plays on a server that ./serve runs, with a saved game of its own
          --server-key KEY   that server's key, if it is not the shipped one
          --seed N           makes chance repeatable
          --scene NAME       shows a showcase in place of the game
          --autoplay         lets a scripted player play; with --script, while it waits
          --siege WORLD      stages a fight against {Siege.Crowd} enemies in a world (0 is the green one)
          --raid             stages a raid on the fullest base
          --hub              stages the hub, fully built and with full farms
          --seconds N        ends by itself after so long, and does not pause without focus
          --picture FILE     saves what the window shows at the end, as PNG
          --measure          prints times, garbage and memory after --seconds; after a script, memory alone
          --script "STEPS"   plays without hands in fixed frames, as fast as it can, also without a screen
          --dev              opens the debug console (F1) and the cheat menu, and prints the whole log
          --help             shows this text

        The steps of a script are parted by semicolons; places are pixels from the upper left, as in a picture:
          wait SECONDS                  press X Y                     picture FILE
          drag X Y X2 Y2 [SECONDS]      down X Y; move X Y; up        wheel X Y NOTCHES
          key NAME [SECONDS]            type TEXT                     pictures COUNT SECONDS FOLDER
          autoplay on|off               until ROOM (he plays until it opens)
          level N (jumps to it)         skip HOURS (of the clock)
          green (the test world)        open-rooms                    go X Z (puts the hero there, in metres)
          prices (prints all that the world's zones and machines ask)
          rooms FOLDER (opens the world's rooms one by one, and saves a picture of each)

        The showcases: {string.Join(", ", Showcases.All.Keys)}
        """;

    /// <summary>
    /// Stands in for a missing --size in a scripted run only; a live run hands the missing size on
    /// to the window.
    /// </summary>
    public static readonly (int Width, int Height) PhoneSize = (540, 960);

    /// <summary>
    /// Inclusive, and applied to each side separately: 8192x8192 passes and 8193x1 does not.
    /// </summary>
    private const int LargestSide = 8192;

    public (int Width, int Height)? Size { get; private init; }

    public QualityLevel? Quality { get; private init; }

    public string? UserFolder { get; private init; }

    /// <summary>
    /// Adds a suffix to the default folder, so it has no influence on the path when --user-folder
    /// is given.
    /// </summary>
    public string? Profile { get; private init; }

    public string? Language { get; private init; }

    /// <summary>
    /// An absolute address without path or query. When set, the saved game moves into a folder of
    /// its own below the user folder, named by host and port.
    /// </summary>
    public Uri? Server { get; private init; }

    public string? ServerKey { get; private init; }

    public int? Seed { get; private init; }

    public string? Scene { get; private init; }

    public bool PlaysItself { get; private init; }

    public int? BesiegedWorld { get; private init; }

    public bool StagesRaid { get; private init; }

    public bool StagesHub { get; private init; }

    /// <summary>
    /// Null means no limit: the live loop then runs until the window closes or a signal ends it. It
    /// is never set together with Script.
    /// </summary>
    public float? Seconds { get; private init; }

    /// <summary>
    /// A live run saves it once its loop has ended; a scripted run is handed the name together with
    /// the script.
    /// </summary>
    public string? Picture { get; private init; }

    public bool Measures { get; private init; }

    /// <summary>
    /// Also set when nobody typed --script, because Read supplies a one-second wait for a lone
    /// --picture.
    /// </summary>
    public Script? Script { get; private init; }

    public bool IsDevelopment { get; private init; }

    public bool WantsHelp { get; private init; }

    /// <summary>Nobody is playing: the run ends by itself.</summary>
    public bool IsUnattended => Seconds is not null || Script is not null;

    /// <summary>Null for what is only staged, which must not touch the player's saved game.</summary>
    public string? SaveFolder => OwnFolder is { } folder && Server is { } server

        // Versions of cloud copies are remembered by device, so one server's old copy would replace another's game.
        ? Path.Combine(folder, "servers", $"{server.IdnHost.Replace(':', '-')}_{server.Port}")
        : OwnFolder;

    /// <summary>
    /// A folder named by the user wins even in a staged run, which then does save there. Without
    /// one, a staged run gets null and an ordinary run the default folder, so --profile classic
    /// yields the default path with "-classic" at its end.
    /// </summary>
    private string? OwnFolder =>
        UserFolder ?? (IsStaged ? null : Files.DefaultUserFolder + (Profile is null ? "" : $"-{Profile}"));

    /// <summary>
    /// Script counts too, so a lone --picture, which Read turns into a script, also stays away from
    /// the default folder. --seconds does not count: such a run uses the player's own game.
    /// </summary>
    private bool IsStaged => PlaysItself || StagesRaid || StagesHub
        || BesiegedWorld is not null || Scene is not null || Script is not null;

    /// <exception cref="CannotGoOnException">Says in one sentence what is wrong.</exception>
    public static Options Read(string[] arguments)
    {
        // Options and their values share one queue, so a value is simply the next word, whatever
        // it looks like.
        var words = new Queue<string>(arguments);
        var options = new Options();

        while (words.TryDequeue(out var name))
        {
            // Only the matching arm runs, so a plain switch such as --raid takes no word from the
            // queue. Each arm copies the record with one property changed; if an option is
            // repeated, its last value stays.
            options = name switch
            {
                "--size" => options with { Size = ReadSize(Value()) },
                "--quality" => options with { Quality = ReadName<QualityLevel>(Value(), "quality") },
                "--user-folder" => options with { UserFolder = Value() },
                "--profile" => options with { Profile = ReadProfile(Value()) },
                "--language" => options with { Language = Value().ToUpperInvariant() },
                "--server" => options with { Server = ReadServer(Value()) },
                "--server-key" => options with { ServerKey = Value() },
                "--seed" => options with { Seed = ReadNumber<int>(Value()) },
                "--scene" => options with { Scene = ReadScene(Value()) },
                "--autoplay" => options with { PlaysItself = true },
                "--siege" => options with { BesiegedWorld = ReadWorld(Value()) },
                "--raid" => options with { StagesRaid = true },
                "--hub" => options with { StagesHub = true },
                "--seconds" => options with { Seconds = ReadSeconds(Value()) },
                "--picture" => options with { Picture = Value() },
                "--measure" => options with { Measures = true },
                "--script" => options with { Script = Script.Read(Value()) },
                "--dev" => options with { IsDevelopment = true },
                "--help" or "-h" => options with { WantsHelp = true },
                _ => throw new CannotGoOnException($"There is no option {name}; --help lists them."),
            };

            // Shares name with the loop, so the message can tell which option lacks its value:
            // "--seed" as the last word gives "--seed needs a value."
            string Value() =>
                words.TryDequeue(out var value) ? value : throw new CannotGoOnException($"{name} needs a value.");
        }

        // Checked after the loop so that the order of the two options does not matter, and before
        // the script for a lone picture is added.
        if (options is { Script: not null, Seconds: not null })
        {
            throw new CannotGoOnException("A script keeps its own time: it does not go with --seconds.");
        }

        // Somebody who asks for a picture and nothing else does not want to close the window by hand.
        return options is { Picture: not null, Seconds: null, Script: null }
            ? options with { Script = Script.Read("wait 1") }
            : options;
    }

    /// <summary>
    /// The invariant culture makes "0.5" mean one half on every machine. An int that overflows,
    /// such as 3000000000, fails in TryParse. The finiteness test matters for float, where "NaN"
    /// and "Infinity" parse successfully and would slip through later comparisons or keep a wait
    /// from ending.
    /// </summary>
    public static T ReadNumber<T>(string text)
        where T : INumber<T> =>
        T.TryParse(text, CultureInfo.InvariantCulture, out var number) && T.IsFinite(number)
            ? number
            : throw new CannotGoOnException($"\"{text}\" is not a number that fits here.");

    /// <summary>
    /// Zero is allowed. NaN and infinity never reach the comparison, since ReadNumber has already
    /// thrown.
    /// </summary>
    public static float ReadSeconds(string text) =>
        ReadNumber<float>(text) is var seconds and >= 0
            ? seconds
            : throw new CannotGoOnException($"{text} is not a duration.");

    /// <summary>
    /// The names are compared first because Enum.Parse alone would also accept digits such as "7",
    /// and lists parted by commas. Case is ignored in both steps.
    /// </summary>
    public static T ReadName<T>(string text, string kind)
        where T : struct, Enum =>
        Enum.GetNames<T>().Contains(text, StringComparer.OrdinalIgnoreCase)
            ? Enum.Parse<T>(text, ignoreCase: true)
            : throw new CannotGoOnException($"There is no {kind} named \"{text}\".");

    private static Uri ReadServer(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && Web.IsAllowed(address) && address.PathAndQuery == "/"
            ? address
            : throw new CannotGoOnException(
                $"\"{text}\" is not a server's address such as https://example.org:7350 or http://localhost:7350.");

    /// <summary>
    /// Checked while the options are read, so a misspelt name ends the program before a window
    /// opens.
    /// </summary>
    private static string ReadScene(string name) =>
        Showcases.All.ContainsKey(name)
            ? name
            : throw new CannotGoOnException($"There is no showcase named \"{name}\".");

    private static string ReadProfile(string name) =>
        SettingsProfile.Exists(name) ? name : throw new CannotGoOnException($"There is no profile named \"{name}\".");

    /// <summary>
    /// Both ends are inclusive. With ten files, 10 is still a world and 11 is not.
    /// </summary>
    private static int ReadWorld(string text) =>
        ReadNumber<int>(text) is var number and >= Siege.GreenWorld && number <= WorldPlan.Files.Length
            ? number
            : throw new CannotGoOnException($"There is no world {text}.");

    /// <summary>
    /// Needs exactly two parts around a small x, so "540", "540X960" and "1x2x3" are refused here.
    /// A part that is no number, as in "ax960", fails earlier with ReadNumber's own message. Zero
    /// and negative sides are refused.
    /// </summary>
    private static (int, int) ReadSize(string text) =>
        text.Split('x') is [var across, var down]
        && (ReadNumber<int>(across), ReadNumber<int>(down)) is ( > 0 and <= LargestSide, > 0 and <= LargestSide) size
            ? size
            : throw new CannotGoOnException($"\"{text}\" is not a size such as 540x960.");
}
