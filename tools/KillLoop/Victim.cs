using System.Diagnostics;
using Grimhold.Content;

namespace Grimhold.KillLoop;

/// <summary>
/// The real game without a picture, with its writes and requests on other threads as in a window. It checks what the
/// last kill has left, and then does deed after deed, printing which holdings the next start may find.
/// </summary>
internal sealed class Victim
{
    /// <summary>The first words of its lines.</summary>
    public const string Found = "found", Next = "next", Done = "done", Saved = "saved", Failed = "failed";

    /// <summary>Limits in frames would depend on how busy the machine is, so the wall clock sets them.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly Random _chance;
    private Holdings _expected = null!;
    private string _deed = "";

    /// <param name="life">Counts the starts of this saved game, whose clock moves on between them.</param>
    public Victim(string userFolder, int life, int seed)
    {
        _chance = new Random(seed);
        Stage = Stage.Prepare(seed, userFolder, new UnseenDesktop());
        Stage.Clock.Advance(TimeSpan.FromMinutes(2 * (life + 1)));

        // On a busy machine requests run into their time limits, which the game reports and survives.
        Stage.StopsAtErrors = false;
    }

    public Stage Stage { get; }

    /// <param name="allowed">What the last life may have left, as texts. Empty for the first.</param>
    public void PlayUntilKilled(string[] allowed)
    {
        GrimholdGame.Start();
        Scenes.Kept.Add("Brake").Add<Brake>();
        RunUntil(() => DataManager.Instance is { InitFinished: true } && ConfigManager.Instance.InitFinished);
        Deeds.TakeOutChance();
        RunUntil(() => !GameController.isOnLoading);

        var sync = TestGame.Service<BaseSyncHandler>().ForceSync(CancellationToken.None);
        RunUntil(() => sync.IsCompleted);
        Settle(() => allowed.Length == 0 || allowed.Contains($"{Holdings.Now()}"));
        Console.WriteLine($"{Found} {_expected = Holdings.Now()}");

        while (true)
        {
            var (before, deed) = (_expected, _chance.GetItems(Deeds.All, 1)[0]);
            _deed = deed.Method.Name;
            deed(this);
            if (_expected != before) FinishDeed();
        }
    }

    /// <summary>Announces the change that is about to be made.</summary>
    public Holdings Expect(Func<Holdings, Holdings> change)
    {
        Console.WriteLine($"{Next} {_deed} {_expected = change(_expected)}");
        return _expected;
    }

    public void RunUntil(Func<bool> test)
    {
        for (var watch = Stopwatch.StartNew(); !test(); Stage.Step())
        {
            if (watch.Elapsed > Patience) throw new TimeoutException($"{Holdings.Now()}");
        }
    }

    private void FinishDeed()
    {
        RunUntil(() => Holdings.Now() == _expected);
        Console.WriteLine(Done);
        Settle(() => Holdings.Now() == _expected);

        // Mostly the game is left to save when it likes.
        if (_chance.Next(3) > 0) return;

        var save = DataManager.Instance.SaveTogether(() => { });
        RunUntil(() => save.IsCompleted);
        if (save.Result) Console.WriteLine($"{Saved} {_expected}");
    }

    /// <summary>Waits for what is owed, closes its screens, and sees that it is not paid again meanwhile.</summary>
    private void Settle(Func<bool> isRight)
    {
        RunUntil(isRight);
        Stage.ReturnToPlay(limit: 3600);
        if (!isRight()) throw new InvalidOperationException($"{Holdings.Now()}");
    }

    /// <summary>Keeps the frames from running away from disk and server, and the hero out of all fights.</summary>
    private sealed class Brake : SceneComponent
    {
        protected override void OnUpdate()
        {
            Thread.Sleep(1);
            if (PlayerShooter.instance.IfAlive() is not { Enabled: true } shooter) return;

            shooter.Enabled = false;
            PlayerHealth.instance.Protect(this);
        }
    }
}
