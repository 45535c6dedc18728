using System.Diagnostics;

namespace Grimhold.KillLoop;

/// <summary>
/// Leads one saved game through some lives. Each start must find the holdings of the last finished save, or those after
/// one of the steps that were begun since.
/// </summary>
/// <param name="note">Is told how each life has ended.</param>
internal sealed class Killer(string userFolder, Action<string> note)
{
    public const string VictimFlag = "--victim";

    /// <summary>From a deed to the kill: most come in its first frames, some after its end.</summary>
    private const double ShortestWaitInMs = 1, LongestWaitInMs = 4000;

    private List<string> _allowed = [];

    /// <summary>Returns what went wrong, or null.</summary>
    public string? Run(IReadOnlyList<Life> lives)
    {
        // One more start than lives, since it is the next start that shows what the last one has left.
        var ending = "begun";
        for (var start = 0; start <= lives.Count; start++)
        {
            var (life, launched) = (lives.ElementAtOrDefault(start), DateTime.UtcNow);
            if (Live(start, life) is { } failure)
            {
                return $"{ending}, it should hold one of\n{string.Join('\n', _allowed)}\n"
                    + (life is null ? "" : $"before {life.Name}\n") + failure;
            }

            if (life is null) break;

            ending = life.Moment;
            if (FilesLike("*.damaged*") is [var damaged, ..]) return $"{ending}, it has damaged {damaged}";

            note(life.ClosesAfter is null ? "killed" : "closed");
            if (FilesLike("*.temp").Concat(FilesLike("*.set")).Any(file => File.GetLastWriteTimeUtc(file) > launched))
                note("of them in the middle of a write");
        }

        return null;
    }

    private string? Live(int start, Life? life)
    {
        string[] arguments =
            [typeof(Victim).Assembly.Location, VictimFlag, userFolder, $"{start}", $"{life?.Deed}",
            $"{life?.ClosesAfter}", .. _allowed];
        using var game = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;

        var isKilled = false;
        while (game.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith(Victim.Failed)) return $"{line}\n{game.StandardOutput.ReadToEnd()}";

            Hear(line);
            if (isKilled || life is not { ClosesAfter: null } || !line.StartsWith(Victim.Last)) continue;

            var spread = Math.Pow(LongestWaitInMs / ShortestWaitInMs, Random.Shared.NextDouble());
            Thread.Sleep(TimeSpan.FromMilliseconds(ShortestWaitInMs * spread));
            game.Kill();
            isKilled = true;
        }

        game.WaitForExit();
        return isKilled || game.ExitCode == 0 ? null : "The game has ended by itself.";
    }

    private void Hear(string line)
    {
        if (line.Split(' ', 2) is not [var word, var holdings]) return;

        // What a start has found need not be saved yet, but the next start comes to the same.
        if (word is Victim.Found or Victim.Saved) _allowed = [holdings];
        else if (word is Victim.Next or Victim.Last) _allowed.Add(holdings);
    }

    private string[] FilesLike(string pattern) => Directory.GetFiles(userFolder, pattern, SearchOption.AllDirectories);
}
