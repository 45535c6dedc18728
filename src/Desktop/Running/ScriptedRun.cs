using Grimhold.Debug;
using Grimhold.Gameplay;

namespace Grimhold.Desktop;

/// <summary>
/// Plays in fixed frames without sleeping, and draws only what is saved as a picture.
/// Places are pixels from the upper left of such a picture.
/// </summary>
internal sealed class ScriptedRun(Session session)
{
    /// <summary>Seconds that a finger stays down for a press, and takes to get to the end of a drag.</summary>
    private const float Moment = 0.1f;

    /// <summary>Seconds after which a room that has not opened never will.</summary>
    private const float LongestPlay = 3600;

    private const float LongestLoading = 60;

    private readonly ManualClock _clock = new();
    private Vector2 _finger;

    private static string SavedFile => Files.PathOf(Prefs.FileName);

    public void Play(Script script, string? lastPicture)
    {
        // A game that is continued must not go back in time, so its files are dated by the clock of the run.
        if (File.Exists(SavedFile)) _clock.UtcNow = File.GetLastWriteTimeUtc(SavedFile);
        Time.Device = _clock;
        session.OpenFirstScene();
        script.Play(this);

        if (lastPicture is not null) SavePicture(lastPicture);
        App.Close(() => Step());
        if (File.Exists(SavedFile)) File.SetLastWriteTimeUtc(SavedFile, _clock.UtcNow.UtcDateTime);
    }

    public void Wait(float seconds)
    {
        for (var frame = 0; frame < FramesIn(seconds); frame++) Step();
    }

    public void Press(Vector2 place)
    {
        Down(place);
        Wait(Moment);
        Up();
    }

    public void Down(Vector2 place) => Send(InputEvent.Down(_finger = session.Display.ToPicture(place)));

    public void Move(Vector2 place) => Send(InputEvent.Move(_finger = session.Display.ToPicture(place)));

    public void Up() => Send(InputEvent.Up(_finger));

    /// <summary>Moves there quickly and holds for the rest of the time, as a thumb does on a joystick.</summary>
    public void Drag(Vector2 from, Vector2 to, float seconds)
    {
        var frames = FramesIn(MathF.Min(seconds, Moment));

        Down(from);
        for (var frame = 1; frame <= frames; frame++) Move(Vector2.Lerp(from, to, frame / (float)frames));
        if (seconds > Moment) Wait(seconds - Moment);
        Up();
    }

    public void TurnWheel(Vector2 place, float notches)
    {
        Move(place);
        Send(InputEvent.Wheel(notches));
    }

    public void HoldKey(Key key, float seconds)
    {
        Input.Inject(InputEvent.KeyDown(key));
        Wait(seconds);
        Send(InputEvent.KeyUp(key));
    }

    public void Type(string text)
    {
        foreach (var letter in text.EnumerateRunes()) Send(InputEvent.Typed(letter.Value));
    }

    public void SavePicture(string file)
    {
        Step(session.Draw);
        session.Display.Save(file);
        session.Display.Show();
    }

    /// <summary>One picture after each wait, numbered from 01.</summary>
    public void SavePictures(int count, float seconds, string folder)
    {
        for (var number = 1; number <= count; number++)
        {
            Wait(seconds);
            SavePicture(Path.Combine(folder, $"{number:00}.png"));
        }
    }

    public void Autoplay(bool isOn)
    {
        session.PlaysItself = isOn;
        Step();
    }

    /// <summary>Switches the scripted player on, and leaves it on.</summary>
    public void PlayUntilOpen(string room)
    {
        session.PlaysItself = true;
        for (var seconds = 0; !IsOpen(room); seconds++)
        {
            if (seconds > LongestPlay) throw new CannotGoOnException($"No room named \"{room}\" has opened.");

            Wait(1);
        }
    }

    /// <summary>Lets the scripted player answer whatever screens are open.</summary>
    public void CloseScreens()
    {
        var playedItself = session.PlaysItself;
        session.PlaysItself = true;
        for (var frame = 0; frame < FramesIn(LongestLoading) && ScriptedPlayer.IsScreenInTheWay; frame++) Step();
        session.PlaysItself = playedItself;
    }

    public void JumpToLevel(int level)
    {
        WaitForWorld();
        LevelJump.Restart(level);
        WaitForWorld();
    }

    public void EnterGreenWorld() => RestartAfter(() => CMMenuController.isOnGreenLevel = true);

    public void OpenAllRooms() => RestartAfter(() =>
        Array.ForEach(WorldsController.instance.currentWorld!.rooms.roomsArray, room => room.OpenRoom()));

    public void PrintPrices()
    {
        WaitForWorld();
        foreach (var (loot, amount) in WorldLootCalculator.Recalculate(WorldsController.instance.currentWorld!))
            Console.WriteLine($"{loot}: {amount}");
    }

    public void PutHeroAt(Vector3 place)
    {
        WaitForWorld();
        PlayerController.instance.Transform.Position = place;
        FollowCamera.instance.Snap();
    }

    /// <summary>The window is away for so long, as if the player had left it in the background.</summary>
    public void SkipHours(float hours)
    {
        App.SetFocus(false);
        _clock.Advance(TimeSpan.FromHours(hours));
        App.SetFocus(true);
        Wait(Moment);
    }

    public void RestartAfter(Action change)
    {
        WaitForWorld();
        change();
        GameController.instance.Restart();
        WaitForWorld();
    }

    private void WaitForWorld()
    {
        for (var frame = 0; GameController.isOnLoading; frame++)
        {
            if (frame > FramesIn(LongestLoading)) throw new CannotGoOnException("No world has loaded.");

            Step();
        }
    }

    private static bool IsOpen(string name) => WorldsController.IsInitialized
        && WorldsController.instance.currentWorld!.rooms.roomsArray
            .Any(room => room.Object.Name == name && room.IsOpen);

    private static int FramesIn(float seconds) => Math.Max(1, Mathf.RoundToInt(seconds / Time.FrameLength));

    private void Send(InputEvent input)
    {
        Input.Inject(input);
        Step();
    }

    private void Step(Action? draw = null)
    {
        _clock.Advance(TimeSpan.FromSeconds(Time.FrameLength));
        session.Step(Time.FrameLength, draw);
    }
}
