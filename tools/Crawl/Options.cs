namespace Grimhold.Crawl;

/// <summary>The command line of a crawl.</summary>
internal sealed record Options
{
    public const string Usage =
        "Options: --seed N, --minutes N, --profile classic, --clumsy, --trace, --write-save DIR";

    public int Seed { get; private init; } = 1;

    /// <summary>Minutes of game time, which stands still behind most screens.</summary>
    public int Minutes { get; private init; } = 60;

    public Profile Profile { get; private init; } = Profile.Shipped;

    public bool Trace { get; private init; }

    /// <summary>Double-clicks, and fails where a second click costs something.</summary>
    public bool IsClumsy { get; private init; }

    public string? SaveFolder { get; private init; }

    /// <summary>Null if an argument is not understood.</summary>
    public static Options? Parse(ReadOnlySpan<string> args) => args switch
    {
        [] => new Options(),
        ["--trace", .. var rest] => Parse(rest) is { } others ? others with { Trace = true } : null,
        ["--clumsy", .. var rest] => Parse(rest) is { } others ? others with { IsClumsy = true } : null,
        [var name, var value, .. var rest] => Parse(rest)?.With(name, value),
        _ => null,
    };

    private Options? With(string name, string value) => (name, value) switch
    {
        ("--seed", _) when int.TryParse(value, out var seed) => this with { Seed = seed },
        ("--minutes", _) when int.TryParse(value, out var count) && count > 0 => this with { Minutes = count },
        ("--profile", "classic") => this with { Profile = Profile.Classic },
        ("--write-save", _) => this with { SaveFolder = value },
        _ => null,
    };
}
