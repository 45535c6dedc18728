/*
 * Exercises small interactive objects of the world: doors, buttons, rock heaps and help arrows.
 * Each test builds the object in a fresh stage, calls its public methods as the game would, and
 * lets frames pass before reading the transforms or active flags. The button tests also load a
 * saved game first, and buttons made by AddButton share the key "Lift", through which a used state
 * carries over from one to the next.
 */
namespace Grimhold.Tests;

public sealed class WorldObjectTests
{
    [Fact]
    public void A_door_closes_when_all_who_opened_it_have_closed_it()
    {
        using var stage = Stage.Start();
        var door = new SceneObject("Door").Add(new RoomDoor
        {
            openRotAngles = new(0, 90, 0),
            rotSpeed = 180,
            operPosOffset = Vector3.Up,
            posOffsetSpeed = 4,
        });

        door.OpenDoor();
        // Openings are counted, so two of them need two closings. After the first closing the door
        // must still be open.
        door.OpenDoor();
        door.CloseDoor();
        // One second is enough for the whole movement, as 90 degrees at 180 a second take half of
        // it.
        stage.Run(1);
        Assert.Equal(Vector3.Up, door.Transform.Position);
        Assert.Equal(90, door.Transform.Euler.Y, tolerance: 0.2);

        door.CloseDoor();
        stage.Run(1);
        Assert.Equal(Vector3.Zero, door.Transform.Position);
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void Only_a_reusable_button_can_be_pressed_again(bool reusable, int presses)
    {
        using var stage = Stage.Start();
        stage.LoadSavedGame(BindLoot);
        var button = AddButton(reusable);
        var count = 0;
        button.onPressed.Add(() => count++);

        for (var visit = 0; visit < 2; visit++)
        {
            // One visit is an entry and an exit, with half a second after each for the cap to
            // move. A button that is not reusable ignores the second visit.
            button.OnPlayerEnter();
            stage.Run(0.5);
            button.OnPlayerExit();
            stage.Run(0.5);
        }

        Assert.Equal(presses, count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_used_button_starts_with_its_cap_down_and_its_base_in_place(bool fromOldPreference)
    {
        using var stage = Stage.Start();
        stage.LoadSavedGame(BindLoot);
        // The used state can come from two places: a preference set to 0 under the key with
        // "_isActive" added, or a button with the same key that was switched off before.
        if (fromOldPreference) Prefs.SetInt("Lift_isActive", 0);
        else AddButton(reusable: false).SetActive(false);

        var button = AddButton(reusable: false);
        stage.Step();

        // The pressed offset moves the cap alone. Were it applied to the button itself, the base
        // would sink to -0.2 as well.
        Assert.Equal((0, -0.2f), (button.Transform.Position.Y, button.buttonTransform.Position.Y));
    }

    [Fact]
    public void Clearing_a_heap_also_takes_the_rocks_that_had_not_started_yet()
    {
        using var stage = Stage.Start();
        var heap = new SceneObject("Heap").Add<World_10_Rocks>();
        var rock = heap.Object.AddChild("Rock").Add(new World_10_Rock { world_10_Rocks = heap });

        // No frame has passed since the rock was added, so it has not started when the heap is
        // cleared. The two steps let it start and show that it still goes inactive.
        heap.DisableAllRocks();
        stage.Step(2);

        Assert.False(rock.Object.IsActive);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_group_of_arrows_takes_those_below_it_unless_it_was_given_a_list(bool isGiven)
    {
        using var stage = Stage.Start();
        var group = new SceneObject("Arrows");
        var arrow = group.AddChild("Arrow").Add<HelpArrow>();

        // With customData set the group keeps to its own list, which is empty here, so the child
        // arrow stays active. Without it the child is collected and switched off.
        group.Add(new HelpArrows { customData = isGiven }).SetActiveArrows(false);

        Assert.Equal(isGiven, arrow.Object.IsActive);
    }

    private static void BindLoot(Container container) => container.Bind<LootDataProvider>();

    private static ObjectButton AddButton(bool reusable)
    {
        var button = new SceneObject("World").Add<World>().Object.AddChild("Button");
        return button.Add(new ObjectButton
        {
            key = "Lift",
            reusable = reusable,
            pressedOffset = new(0, -0.2f, 0),
            buttonTransform = button.AddChild("Cap").Transform,
        });
    }
}
