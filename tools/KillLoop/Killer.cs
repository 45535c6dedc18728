using System.Diagnostics;

namespace Grimhold.KillLoop;

/// <summary>
/// Starts and kills the victim of one saved game again and again. Each start must find the holdings of the last
/// finished save, or those after one of the deeds that were begun since.
/// </summary>
/// <param name="note">Is told of the moment of each kill.</param>
internal sealed class Killer(string userFolder, Action<string> note)
{
    public const string VictimFlag = "--victim";

    private const int MostDeedsInALife = 3;

    /// <summary>From the start of a deed to the kill: most come in its first frames, some after its end.</summary>
    private const double ShortestWaitInMs = 1, LongestWaitInMs = 1000;

    private List<string> _allowed = [];
    private string _moment = "";

    /// <summary>Returns what went wrong, or null.</summary>
    public string? Run(int kills)
    {
        // One more start than kills, since it is the next start that shows what a kill has left.
        for (var life = 0; life <= kills; life++)
        {
            var (lastMoment, launched) = (_moment, DateTime.UtcNow);
            var deeds = life == kills ? 0 : Random.Shared.Next(1, MostDeedsInALife + 1);
            if (Live(life, deeds) is { } failure)
                return $"last killed {lastMoment}, it should hold one of\n{string.Join('\n', _allowed)}\n{failure}";
            if (FilesLike("*.damaged*") is [var damaged, ..]) return $"killed {lastMoment}, it has damaged {damaged}";
            if (life == kills) break;

            note(_moment);
            if (FilesLike("*.temp").Concat(FilesLike("*.set")).Any(file => File.GetLastWriteTimeUtc(file) > launched))
                note("of them in the middle of a write");
        }

        return null;
    }

    private string? Live(int life, int deeds)
    {
        string[] arguments = [typeof(Victim).Assembly.Location, VictimFlag, userFolder, $"{life}", .. _allowed];
        using var game = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;

        var isKilled = false;
        while (game.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith(Victim.Failed)) return $"{line}\n{game.StandardOutput.ReadToEnd()}";

            Hear(line);
            if (line.StartsWith(Victim.Next)) deeds--;
            if (deeds > 0 || isKilled) continue;

            var spread = Math.Pow(LongestWaitInMs / ShortestWaitInMs, Random.Shared.NextDouble());
            Thread.Sleep(TimeSpan.FromMilliseconds(ShortestWaitInMs * spread));
            game.Kill();
            isKilled = true;
        }

        game.WaitForExit();
        return isKilled ? null : "The game has ended by itself.";
    }

    private void Hear(string line)
    {
        switch (line.Split(' ', 2))
        {
            // What a start has found need not be saved yet, but the next start comes to the same.
            case [Victim.Found or Victim.Saved, var holdings]:
                _allowed = [holdings];
                break;
            case [Victim.Next, var rest] when rest.Split(' ', 2) is [var deed, var holdings]:
                _allowed.Add(holdings);
                _moment = $"in {deed}";
                break;
            case [Victim.Done]:
                _moment = $"just after {_moment[3..]}";
                break;
        }
    }

    private string[] FilesLike(string pattern) => Directory.GetFiles(userFolder, pattern, SearchOption.AllDirectories);
}
