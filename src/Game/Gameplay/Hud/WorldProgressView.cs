using UI.HelperComponents;

namespace Grimhold.Ui;

/// <summary>The world's number and name, and how many of its rooms are open.</summary>
public sealed class WorldProgressView : SceneComponent
{
    [Authored] public Label Number = null!;
    [Authored] public Label Title = null!;

    /// <summary>The emblem of the round, from the second on.</summary>
    [Authored] public Image Rank = null!;

    [Authored] public CountProgressBar OpenRooms = null!;

    /// <summary>The end of the bar: the boss, and the flag once every room is open.</summary>
    [Authored] public Image Finish = null!;

    [Authored] public Sprite BossIcon = null!, FlagIcon = null!;

    private World? _shown;

    public void Show(World world)
    {
        var open = 0u;
        foreach (var room in world.rooms.roomsArray) open += room.IsOpen ? 1u : 0;
        if (world == _shown && open == OpenRooms.CurrentProgress) return;

        if (world == _shown) Transform.PunchScale(new Vector3(0.12f), 0.4f, vibrato: 4);
        _shown = world;
        Number.SetNumber(LevelController.instance.totalLvl);
        var round = PrestigeController.instance.currPrestiegeData;
        Rank.Object.SetActive(round.prestigeLevel > 1);
        Rank.Sprite = Assets.Get<Sprite>(round.uiTopIcoSprite);
        Title.Text = LocaHelper.GetText($"world_name_{world.worldNumber}");
        OpenRooms.Initialize(open, (uint)world.rooms.totalRoomCount);
        Finish.Sprite = open < OpenRooms.totalCount ? BossIcon : FlagIcon;
    }
}
