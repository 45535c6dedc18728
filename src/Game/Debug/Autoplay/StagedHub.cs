namespace Grimhold.Debug;

/// <summary>
/// Stages the fullest hub: everything is built, every farm is full, and the hero runs to and fro among them. Call
/// <see cref="Act"/> before each frame.
/// </summary>
public sealed class StagedHub
{
    private static readonly TimeSpan TimeToFill = TimeSpan.FromDays(1);

    private readonly Thumb _thumb = new();
    private bool _isBuilt, _isFull;

    private static World Hub => WorldsController.instance.currentWorld!;

    /// <summary>Opens the hub's rooms and buildings as if they had been paid for. They stand after a restart.</summary>
    public static void BuildAll()
    {
        Array.ForEach(Hub.rooms.roomsArray, room => room.OpenRoom());
        Hub.FindAllBelow<Building>(includeInactive: true).ForEach(building => building.SaveOpen());
    }

    public void Act()
    {
        if (GameController.isOnLoading) return;

        if (GameModeController.currentGameMode != GameMode.Base) GoHome();
        else if (!_isBuilt) Build();
        else if (!_isFull) FillFarms();
        else _thumb.Steer(Vector3.Right * MathF.Sign(MathF.Sin((float)Time.Game.Seconds * 6)));
    }

    private static void GoHome()
    {
        Siege.SilencePopups();
        GameModeController.GoToBaseMode();
        GameController.instance.Restart();
    }

    private void Build()
    {
        _isBuilt = true;
        BuildAll();
        GameController.instance.Restart();
    }

    private void FillFarms()
    {
        _isFull = true;
        Time.Device = new ManualClock { UtcNow = Time.Device.GetUtcNow() + TimeToFill };
        var farms = Hub.FindAllBelow<FarmUIInstance>();
        var sum = farms.Aggregate(Vector3.Zero, (sum, farm) => sum + farm.Transform.Position);
        PlayerController.instance.Transform.Position = sum / farms.Count;
    }
}
