namespace Grimhold.Tour;

/// <summary>What the command line asks for.</summary>
internal sealed record TourOptions(
    string Word = "", string? PictureFolder = null, string? Language = null, bool IsWorker = false,
    bool TakesTimes = false)
{
    public const string WorkerFlag = "--worker";

    /// <summary>Plays every step twice, and prints how long the frames take in which screens open.</summary>
    public const string TimesFlag = "--times";

    /// <summary>Null if the arguments make no sense.</summary>
    public static TourOptions? Read(string[] arguments) => arguments switch
    {
        [] => new TourOptions(),
        ["--pictures", var folder, .. var rest] => Read(rest) is { } more ? more with { PictureFolder = folder } : null,
        ["--language", var code, .. var rest] =>
            Read(rest) is { } more ? more with { Language = code.ToUpperInvariant() } : null,
        [TimesFlag, .. var rest] => Read(rest) is { } more ? more with { TakesTimes = true } : null,
        [WorkerFlag, .. var rest] => Read(rest) is { } more ? more with { IsWorker = true } : null,
        [[not '-', ..] word, .. var rest] => Read(rest) is { Word: "" } more ? more with { Word = word } : null,
        _ => null,
    };
}
