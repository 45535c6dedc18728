/*
 * Builds the tutorial under one child of the player's grid: a camera focuser on the brain, three
 * arrows and a controller that holds four steps. The focuser and the war room's arrow are made
 * first because two steps share each of them. The arrows and the focuser's view start inactive, so
 * they stay out of sight until something switches them on.
 */
namespace Grimhold.Content;

/// <summary>The tutorial's steps, arrows and camera in the player's own base.</summary>
internal static class TutorialPieces
{
    /// <param name="yard">The player's grid, whose container injects the steps.</param>
    public static void AddTutorial(this SceneObject yard, ActionArea warRoom, ActionArea workshop, ActionArea depot)
    {
        var root = yard.AddChild("Tutorial");
        var focuser = AddBrainFocus(root);
        var attackArrow = AddArrow(root, "To the war room", warRoom.Object, Icons.Skull);
        // The grid must already carry its mode controller with the action area set, because the
        // last arrow is placed on that pad.
        var gridPad = yard.Require<GridModeController>()._actionArea;
        // Each step's index equals its place in the list. The placeholder holds index 2, so
        // TutorialStep3 comes fourth, at index 3.
        root.Add(new TutorialController
        {
            _shopArea = depot.Object,
            _tutorialSteps =
            [
                root.Add(new TutorialStep1 { tutorialIndex = 0, _tutorialFocuser = focuser }),
                root.Add(new TutorialStep2
                {
                    tutorialIndex = 1,
                    _tutorialEnterActionArea = warRoom,
                    _tutorialArrow = attackArrow,
                }),
                root.Add(new TutorialStepPlaceHolder { tutorialIndex = 2 }),
                root.Add(new TutorialStep3
                {
                    tutorialIndex = 3,
                    _tutorialFocuser = focuser,
                    _shopActionArea = depot,
                    _shopArea = depot.Object,
                    _workshopArea = workshop.Object,
                    _attackArea = warRoom.Object,
                    _shopEnterArrow = AddArrow(root, "To the depot", depot.Object, Icons.LootBox(Palette.PaleWood)),
                    _defenceEnterArrow = AddArrow(root, "To the grid", gridPad, Icons.Of(LootType.Hammer_1)),
                    _attackEnterArrow = attackArrow,
                }),
            ],
        });
    }

    /// <summary>Looks at the brain of the smallest layout, and keeps it above the panel that speaks of it.</summary>
    private static CameraFocuser AddBrainFocus(SceneObject root)
    {
        var layout = Assets.Get<BaseDefenceLayoutProvider>().Find(0)!;
        // Turns the brain's place in the layout into an offset from the connection point: z = 9
        // with the connection at z = 1 gives 8.
        var brain = layout.Object.FindChild("Brain")!.Transform.LocalPosition - layout.connectionPoint.LocalPosition;
        var focus = root.AddChild("Brain focus", brain);
        var view = focus.AddChild("View", active: false);
        // Twelve up and 11.5 behind the aimed point, the camera looks down at about 46 degrees.
        // Aiming 1.5 short of the brain lifts it above the middle of the picture.
        view.Add(new ViewPoint
        {
            Follow = focus.Transform,
            FollowOffset = new Vector3(0, 12, -13),
            AimOffset = new Vector3(0, 0, -1.5f),
            Damping = 0,
            BlendTime = 1.2f,
        });
        return focus.Add(new CameraFocuser { focusVirtualCam = view });
    }

    private static SceneObject AddArrow(SceneObject root, string name, SceneObject pad, Sprite icon)
    {
        var arrow = root.AddChild(name, active: false);
        // Read once, in world space: the pad may have another parent, but the arrow does not
        // follow it later.
        arrow.Transform.Position = pad.Transform.Position;
        arrow.AddEffect("Twinkle", Effects.Twinkle).Running();
        var pointer = arrow.AddPointer(2.4f);
        arrow.Add(new TutorialArrow { Icon = icon, HelpArrow = pointer.Add(new HelpArrow()) });
        return arrow;
    }
}
