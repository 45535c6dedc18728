/*
 * Reads all source files of the game as text, finds where types are declared, and reports files in
 * the groundwork folders that name a type of a feature. Strings, comments and similar text are
 * removed first, so that a mere mention is no offence. The three patterns at the end do the
 * recognising, and the folder lists and exceptions decide what is allowed.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Grimhold.Tests;

/// <summary>Global usings hide what depends on what, so this reads the sources.</summary>
public sealed partial class DependencyTests
{
    /// <summary>
    /// Entries are compared with the start of a path relative to the game folder, with forward
    /// slashes. The slash at the end keeps a folder with a longer name from matching.
    /// </summary>
    private static readonly string[] Groundwork = ["Persistence/Save/", "Ui/Framework/"];

    /// <summary>The application's frame, which is no feature either.</summary>
    private static readonly string[] Frame =
        ["App/AssetLoading/", "App/Clocks/", "App/Localisation/", "App/Reload/", "Persistence/", "Ui/Screens/"];

    /// <summary>The start of a file's name, and the types of features that it may name.</summary>
    private static readonly (string File, string[] Types)[] Exceptions =
    [
        ("DataManager", ["RewardManager", "RewardData"]),
        ("MetaData", ["LootType", "LootUtility", "LootDataContainer"]),
        ("ProgressData", ["GameMode", "EventContextRegistry"]),
    ];

    [Fact]
    public void The_groundwork_names_no_feature()
    {
        var root = GameFolder();
        var sources = Directory.GetFiles(root, "*.cs", SearchOption.AllDirectories).ToDictionary(
            file => Path.GetRelativePath(root, file).Replace('\\', '/'),
            file => NotCode().Replace(File.ReadAllText(file), ""));
        // A lookup and not a dictionary, because a partial type is declared in several files, and
        // because asking for an unknown name gives an empty result instead of an exception.
        var types = sources
            .SelectMany(file => Declaration().Matches(file.Value).Select(type => (type.Groups[1].Value, file.Key)))
            .ToLookup(type => type.Value, type => type.Key);

        // A name counts only if the sources declare it, so library types pass. It also passes if
        // at least one of its declarations lies in the groundwork or the frame. DataManager files
        // may name RewardManager through the exceptions, but other groundwork files may not.
        var offences =
            from source in sources
            where IsIn(Groundwork, source.Key)
            from name in Name().Matches(source.Value).Select(match => match.Value).Distinct()
            where types[name].Any() && !types[name].Any(file => IsIn(Groundwork, file) || IsIn(Frame, file))
            where !Exceptions.Any(e => Path.GetFileName(source.Key).StartsWith(e.File) && e.Types.Contains(name))
            select $"{source.Key} names {name}";

        // Without this the test would also succeed if the folder or the declaration pattern found
        // nothing, as there would be no offences either.
        Assert.True(types.Contains(nameof(RewardManager)));
        Assert.Empty(offences);
    }

    private static bool IsIn(string[] folders, string file) => folders.Any(file.StartsWith);

    /// <summary>
    /// The compiler fills in the path of this file, so the sources must still be where they were
    /// when the tests were built.
    /// </summary>
    private static string GameFolder([CallerFilePath] string thisFile = "") =>
        Path.GetFullPath("../../src/Game", Path.GetDirectoryName(thisFile)!);

    /// <summary>Comments, texts, constant keys and the members of enumerations.</summary>
    [GeneratedRegex(@"""[^""\n]*""|//.*|const string .*|(?m:^ +\w+( = \d+)?,$)")]
    private static partial Regex NotCode();

    /// <summary>
    /// Matches only at the very start of a line, so nested, indented types are not collected. Group
    /// 1 is the type's name.
    /// </summary>
    [GeneratedRegex(@"(?m)^(?:public|internal)[\w ]* (?:class|struct|record|interface|enum) (\w+)")]
    private static partial Regex Declaration();

    /// <summary>
    /// Takes words of two or more characters with a capital first, unless a dot or word character
    /// stands before them: of Foo.Bar only Foo counts.
    /// </summary>
    [GeneratedRegex(@"(?<![\w.])[A-Z]\w+")]
    private static partial Regex Name();
}
