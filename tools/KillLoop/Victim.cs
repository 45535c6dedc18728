using System.Diagnostics;
using Grimhold.Content;

namespace Grimhold.KillLoop;

/// <summary>
/// The real game without a picture, with its writes and requests on other threads as in a window. It checks what its
/// last life has left, and then does a deed, printing which holdings the next start may find.
/// </summary>
internal sealed class Victim
{
    /// <summary>The first words of its lines. A deed may take several steps, of which the last one counts.</summary>
    public const string Found = "found", Next = "next", Last = "last", Saved = "saved", Failed = "failed";

    /// <summary>Limits in frames would depend on how busy the machine is, so the wall clock sets them.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly Random _chance;
    private double? _closesAfter;
    private double _closesAt = double.PositiveInfinity;

    /// <param name="start">Counts the starts of this saved game, whose clock moves on between them.</param>
    public Victim(string userFolder, int start, int seed)
    {
        _chance = new Random(seed);
        Stage = Stage.Prepare(seed, userFolder, new UnseenDesktop());
        Stage.Clock.Advance(TimeSpan.FromMinutes(2 * (start + 1)));

        // On a busy machine requests run into their time limits, which the game reports and survives.
        Stage.StopsAtErrors = false;
    }

    public Stage Stage { get; }

    public Holdings Expected { get; private set; } = null!;

    /// <param name="allowed">What the last life may have left, as texts. Empty for the first.</param>
    public void Check(string[] allowed)
    {
        GrimholdGame.Register();
        Yard.Use();
        GrimholdGame.Open();
        Scenes.Kept.Add("Brake").Add<Brake>();
        RunUntil(() => DataManager.Instance is { InitFinished: true } && ConfigManager.Instance.InitFinished);
        Deeds.TakeOutChance();
        RunUntil(() => !GameController.isOnLoading);

        var sync = TestGame.Service<BaseSyncHandler>().ForceSync(CancellationToken.None);
        RunUntil(() => sync.IsCompleted);
        Settle(() => allowed.Length == 0 || allowed.Contains($"{Holdings.Now()}"));
        Console.WriteLine($"{Found} {Expected = Holdings.Now()}");
    }

    /// <summary>Does the deed, and goes on until the window is closed or somebody kills the game.</summary>
    public void Play(Life life)
    {
        _closesAfter = life.ClosesAfter;
        var before = Expected;
        Deeds.All[life.Deed](this);
        if (Expected == before) throw new InvalidOperationException("The deed does nothing.");

        RunUntil(() => Holdings.Now() == Expected);
        if (_closesAfter is null)
        {
            Settle(() => Holdings.Now() == Expected);
            SaveNowAndThen();
        }

        RunUntil(() => false);
    }

    /// <summary>Announces the change that is about to be made.</summary>
    /// <param name="isLast">The game may end from this step of the deed on.</param>
    public Holdings Expect(Func<Holdings, Holdings> change, bool isLast = true)
    {
        Console.WriteLine($"{(isLast ? Last : Next)} {Expected = change(Expected)}");
        if (isLast && _closesAfter is { } seconds) _closesAt = Time.Real.Seconds + seconds;
        return Expected;
    }

    public void RunUntil(Func<bool> test)
    {
        for (var watch = Stopwatch.StartNew(); !test(); Stage.Step())
        {
            if (Time.Real.Seconds >= _closesAt) Close();
            if (watch.Elapsed > Patience) throw new TimeoutException($"{Holdings.Now()}");
        }
    }

    /// <summary>Whatever the player owns by now must be there at the next start.</summary>
    private void Close()
    {
        if (Holdings.Now() == Expected) Console.WriteLine($"{Saved} {Expected}");
        Stage.CloseWindow();
        Environment.Exit(0);
    }

    /// <summary>Mostly the game is left to save when it likes.</summary>
    private void SaveNowAndThen()
    {
        if (_chance.Next(3) > 0) return;

        var save = DataManager.Instance.SaveTogether(() => { });
        RunUntil(() => save.IsCompleted);
        if (save.Result) Console.WriteLine($"{Saved} {Expected}");
    }

    /// <summary>Waits for what is owed, closes its screens, and sees that it is not paid again meanwhile.</summary>
    private void Settle(Func<bool> isRight)
    {
        RunUntil(isRight);
        Stage.ReturnToPlay(limit: 3600);
        if (!isRight()) throw new InvalidOperationException($"{Holdings.Now()}");
    }

    /// <summary>
    /// Keeps the frames from running away from disk and server, the hero out of all fights, and his helpers with him.
    /// </summary>
    private sealed class Brake : SceneComponent
    {
        protected override void OnUpdate()
        {
            Thread.Sleep(1);
            foreach (var data in HelpersController.instance.IfAlive()?.helperDatas ?? []) data.duration = int.MaxValue;
            if (PlayerShooter.instance.IfAlive() is not { Enabled: true } shooter) return;

            shooter.Enabled = false;
            PlayerHealth.instance.Protect(this);
        }
    }
}
