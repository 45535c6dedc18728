namespace Grimhold.Gameplay;

/// <summary>The menu of a ladder, with one part for each level.</summary>
public sealed class MissionLadderUIMenu : SceneComponent
{
    [Authored] public string titleKey = "";
    [Authored] public UIMenu mainMissionsMenu = null!;
    [Authored] public UIMenu laderMenu = null!;

    /// <summary>Null until the menu has been built.</summary>
    [Authored] public Label? titleText;

    [Authored] public MissionLadderUIPart[] missionLadderUIParts = [];

    /// <summary>Swaps the list of missions for the ladder, or back.</summary>
    public void SetActiveMenu(bool value)
    {
        (value ? mainMissionsMenu : laderMenu).Close();
        (value ? laderMenu : mainMissionsMenu).Open();
    }

    public void SetUIPartData(
        int partID, MissionLadderUIPart.PartState partState, bool canPlay, int lvl, LootPackData[] lootPackDatas)
    {
        if (partID >= missionLadderUIParts.Length) return;

        missionLadderUIParts[partID].SetActivePart(partState, canPlay);
        missionLadderUIParts[partID].SetData(lvl, lootPackDatas);
    }

    public void UpdateTitle() =>
        titleText?.Text = LocaHelper.GetText(
            "mission_ladder_title", LocaHelper.GetText(titleKey), LevelController.instance.worldNum);
}
