using System.Diagnostics;
using Grimhold.KillLoop;

const string VictimFlag = "--victim";
const int LongestLifeInMs = 400;

if (args is [VictimFlag, var userFolder]) Victim.PlayUntilKilled(userFolder);

var kills = args is [var count] ? int.Parse(count) : 200;
var folder = Directory.CreateTempSubdirectory("grimhold-kill-loop").FullName;
var (lastFinished, killsInsideAWrite) = (0, 0);

// One more start than kills are asked for, since it is the next start that shows what a kill has left.
for (var start = 0; start <= kills; start++)
{
    var launched = DateTime.UtcNow;
    string[] arguments = [typeof(Victim).Assembly.Location, VictimFlag, folder];
    using var game = Process.Start(
        new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true })!;

    var firstWords = game.StandardOutput.ReadLine();
    Thread.Sleep(Random.Shared.Next(LongestLifeInMs));
    var hadEnded = game.HasExited;
    game.Kill();
    var finishedSaves = game.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
    game.WaitForExit();

    if (hadEnded || !int.TryParse(firstWords, out var loaded)) return Fail($"ended by itself: {firstWords}");
    if (loaded < lastFinished) return Fail($"read save {loaded}, although save {lastFinished} had been finished");
    if (FilesLike("*.damaged*") is [var damaged, ..]) return Fail($"found a damaged file: {damaged}");

    lastFinished = finishedSaves is [.., var last] ? int.Parse(last) : loaded;
    if (start < kills && FilesLike("*.temp").Any(file => File.GetLastWriteTimeUtc(file) > launched))
        killsInsideAWrite++;

    int Fail(string problem)
    {
        Console.Error.WriteLine($"Start {start + 1} {problem}. Its files are in {folder}.");
        return 1;
    }
}

Directory.Delete(folder, recursive: true);
Console.WriteLine($"{kills} kills, {killsInsideAWrite} of them in the middle of a file; {lastFinished} saves.");
Console.WriteLine("Every start read a whole save, no older than the last finished one.");
return 0;

string[] FilesLike(string pattern) => Directory.GetFiles(folder, pattern, SearchOption.AllDirectories);
