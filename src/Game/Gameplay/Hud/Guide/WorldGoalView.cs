namespace Grimhold.Ui;

/// <summary>Says in one line what to do next, and which materials are lacking for it.</summary>
public sealed class WorldGoalView : SceneComponent
{
    [Authored] public Label Text = null!;

    /// <summary>One for each kind that a zone can ask for.</summary>
    [Authored] public LackingLoot[] Lacking = [];

    private WorldGoal _shown;

    public void Show(StepFinder guide)
    {
        ShowLacking(guide.Lacks);
        if (guide.Step.Goal == _shown) return;

        _shown = guide.Step.Goal;
        Text.Text = LocaHelper.GetText(_shown switch
        {
            WorldGoal.Collect => "goal_collect",
            WorldGoal.OpenRoom => "goal_open",
            WorldGoal.Deliver => "goal_deliver",
            WorldGoal.Exchange => "goal_exchange",
            WorldGoal.PickUp => "goal_pick_up",
            WorldGoal.Button => "goal_button",
            WorldGoal.Turrets => "goal_turrets",
            WorldGoal.HoldOut => "goal_hold_out",
            WorldGoal.Air => "goal_air",
            WorldGoal.Fire => "goal_fire",
            WorldGoal.Boss => "goal_boss",
            _ => "goal_exit",
        });

        // Shown anew, it pops in and so draws the eye.
        Object.SetActive(false);
        Object.SetActive(_shown != WorldGoal.None);
    }

    private void ShowLacking(IReadOnlyList<Lack> lacks)
    {
        for (var i = 0; i < Lacking.Length; i++)
        {
            var (icon, amount) = Lacking[i];
            var pieces = i < lacks.Count ? lacks[i].Amount : 0;
            icon.Object.SetActive(pieces > 0);
            amount.Object.SetActive(pieces > 0);
            if (pieces == 0) continue;

            icon.Sprite = LootController.instance.GetLootDataByType(lacks[i].Loot).LootSprite;
            amount.SetNumber(pieces);
        }
    }

    public sealed record LackingLoot(Image Icon, Label Amount);
}
