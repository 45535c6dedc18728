using Grimhold.Content;
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>The command line of a play-through.</summary>
internal sealed record Options
{
    public const string Usage = "Options: --seed N, --worlds N, --chain N, --world N[,N…]|each, --minutes N, "
        + "--restarts, --player newcomer|careless, --profile classic, --trace";

    public int Seed { get; private init; } = 1;

    /// <summary>How many are played in a row; without it, the whole chain or the one that is asked for.</summary>
    public int? Worlds { get; private init; }

    /// <summary>After how many worlds a round ends, if not after the last.</summary>
    public int? Chain { get; private init; }

    /// <summary>The worlds that are played alone, each in a process of its own.</summary>
    public int[] Alone { get; private init; } = [];

    public int? Minutes { get; private init; }

    public bool Restarts { get; private init; }

    public bool Trace { get; private init; }

    public Temperament Temperament { get; private init; } = Temperament.Newcomer;

    public Profile Profile { get; private init; } = Profile.Shipped;

    /// <summary>Null if an argument is not understood.</summary>
    public static Options? Parse(ReadOnlySpan<string> args) => args switch
    {
        [] => new Options(),
        ["--restarts", .. var rest] => Parse(rest) is { } others ? others with { Restarts = true } : null,
        ["--trace", .. var rest] => Parse(rest) is { } others ? others with { Trace = true } : null,
        [var name, var value, .. var rest] => Parse(rest)?.With(name, value),
        _ => null,
    };

    private static int? Count(string text) => int.TryParse(text, out var count) && count > 0 ? count : null;

    private Options? With(string name, string value) => (name, value) switch
    {
        ("--seed", _) when int.TryParse(value, out var seed) => this with { Seed = seed },
        ("--worlds", _) when Count(value) is { } count => this with { Worlds = count },
        ("--chain", _) when Count(value) <= WorldPlan.Files.Length => this with { Chain = Count(value) },
        ("--minutes", _) when Count(value) is { } count => this with { Minutes = count },
        ("--world", "each") => this with { Alone = [.. Enumerable.Range(1, WorldPlan.Files.Length)] },
        ("--world", _) when value.Split(',').All(text => Count(text) <= WorldPlan.Files.Length) =>
            this with { Alone = [.. value.Split(',').Select(int.Parse)] },
        ("--player", "newcomer") => this with { Temperament = Temperament.Newcomer },
        ("--player", "careless") => this with { Temperament = Temperament.Careless },
        ("--profile", "classic") => this with { Profile = Profile.Classic },
        _ => null,
    };
}
