using System.Runtime.CompilerServices;
using Grimhold.Desktop;

namespace Grimhold.Tour;

/// <summary>
/// The player of a step. He may be given a save, settings and a clock, but acts only by pointer and keys. This file
/// starts the game, waits and checks; the others press and walk.
/// </summary>
internal sealed partial class Tourist(Profile profile, string? language, ScreenLog screens, Photographer camera)
    : IDisposable
{
    /// <summary>Seconds for which he waits for anything, unless a step says otherwise.</summary>
    private const double Patience = 10;

    private Stage? _stage;

    public Profile Profile => profile;

    /// <summary>For time, keys, typing and drags: <c>Run</c>, <c>SkipHours</c>, <c>WatchAd</c> and the like.</summary>
    public Stage Stage => _stage ?? throw new TourException("The step has to start the game first.");

    /// <summary>Starts the game and waits until its world can be played.</summary>
    /// <param name="arrange">Runs before the first scene: settings, preferences, the server and the store.</param>
    /// <param name="save">Fills the saved game before any service has read it.</param>
    /// <param name="dismiss">Off for a step that wants to see what opens by itself.</param>
    public void Start(
        int? level = null, Action<Stage>? arrange = null, Action<DataManager>? save = null, bool dismiss = true)
    {
        Boot(stage => Prepare(stage, arrange), profile: profile, level: level, save: Save);
        WaitForWorld(dismiss);

        // The race and the wheel open seconds into a world, too late to be dismissed at its start.
        void Save(DataManager data)
        {
            if (dismiss) CasualPlay.SkipIntroductions(data);
            save?.Invoke(data);
        }
    }

    /// <summary>Only opens the first scene, for a step that stays on the loading screen.</summary>
    public void Launch(Action<Stage>? arrange = null) =>
        TestGame.Launch(stage => Prepare(stage, arrange), profile: profile);

    /// <summary>Waits for the cards of a reward, and collects them.</summary>
    public void ClaimCards()
    {
        var cards = WaitFor<RewardCardsView>();
        WaitUntil(() => cards.CanClaim);
        Stage.Press(Screen.Size / 2);
        WaitUntil(() => !cards.IsStaying);
    }

    /// <summary>Opens all rooms of the world as if they had been paid for, and restarts it.</summary>
    public void OpenAllRooms()
    {
        Array.ForEach(AllRooms, room => room.OpenRoom());
        GameController.instance.Restart();
        WaitForWorld();
    }

    /// <summary>After something that changes the world or the mode: waits for the restart and for its end.</summary>
    public void WaitForRestart(bool dismiss = true)
    {
        WaitUntil(() => GameController.isOnLoading);
        WaitForWorld(dismiss);
    }

    /// <summary>Waits until a screen, or any other component, is shown and has come to rest.</summary>
    public T WaitFor<T>(double limit = Patience) where T : class
    {
        WaitUntil(() => Scenes.Find<T>() is not (null or UIScreenBase { IsStaying: false }), limit, typeof(T).Name);
        var found = Scenes.Find<T>()!;
        Rest();
        return found;
    }

    /// <summary>The same for a menu, by the name that it was added under.</summary>
    public UIMenu WaitForMenu(string name, double limit = Patience)
    {
        UIMenu? menu = null;
        WaitUntil(() => (menu = Scenes.FindAll<UIMenu>().Find(menu => menu.Object.Name == name)) != null, limit, name);
        Rest();
        return menu!;
    }

    public void WaitUntil(
        Func<bool> test, double limit = Patience, [CallerArgumentExpression(nameof(test))] string what = "")
    {
        if (!HoldsWithin(limit, test)) throw new TourException($"Waited {limit} s in vain for {what}.");
    }

    public void Expect(bool holds, [CallerArgumentExpression(nameof(holds))] string what = "")
    {
        if (!holds) throw new TourException($"Expected {what}.");
    }

    public void ExpectEqual<T>(T expected, T found, [CallerArgumentExpression(nameof(found))] string what = "") =>
        Expect(EqualityComparer<T>.Default.Equals(expected, found), $"{what} to be {expected}, but it is {found}");

    /// <summary>For a moment worth a look. Each screen gets a picture without being asked.</summary>
    public void Picture(string name) => camera.Take(name);

    public void Dispose() => _stage?.Dispose();

    private void Prepare(Stage stage, Action<Stage>? arrange)
    {
        _stage = stage;
        Screen.Resize(Options.PhoneSize.Width, Options.PhoneSize.Height);
        Localization.forcedLanguage = language;
        arrange?.Invoke(stage);
        screens.Begin(stage);
    }

    private void WaitForWorld(bool dismiss = true)
    {
        WaitUntil(() => !GameController.isOnLoading && !ApplicationState.IsReloading, limit: 30);
        if (dismiss) Dismiss();
    }

    private void Rest() => Stage.Run(ScreenLog.Arrival + 0.25);

    private bool HoldsWithin(double seconds, Func<bool> test)
    {
        for (var end = Time.Real.Seconds + seconds; !test(); Stage.Step())
        {
            if (Time.Real.Seconds > end) return false;
        }

        return true;
    }
}
