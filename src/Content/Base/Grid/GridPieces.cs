namespace Grimhold.Content;

/// <summary>
/// A base's grid as a piece of a world. Its way in is the piece's own position, and it grows forward and to both sides
/// from there: the largest layout needs 22 x 22 m of floor. Each piece has a container of its own, which injects
/// everything that is put below it.
/// </summary>
public static class GridPieces
{
    private static GridObjectResourcesContainer Resources =>
        Assets.Get<GridObjectResourcesContainer>(GridObjectResourcesContainer.Key);

    /// <summary>The player's own grid, with the area that opens its editor 2 m before the way in.</summary>
    public static SceneObject OwnBase()
    {
        var yard = SceneObject.Template("Defence yard");
        yard.Add(new ObjectContext());
        yard.Add(new BaseInstaller
        {
            defenceLayoutAnchor = yard.AddChild("Anchor").Add(new BaseDefenceLayoutAnchor()),
            resourcesContainer = Resources,
            layoutProvider = Assets.Get<BaseDefenceLayoutProvider>(),
        });
        yard.Add(new BaseGridInstaller { panelPrefab = Assets.Get<ObjectInteractionPanel>() });
        AddEditor(yard);
        return yard;
    }

    /// <summary>The grid of the base that is being invaded, with the owner's objects on it.</summary>
    public static SceneObject InvadedBase(int layoutIndex)
    {
        var yard = SceneObject.Template("Invaded yard");
        yard.Add(new ObjectContext());
        yard.Add(new InvasionModeGridInstaller { resourcesContainer = Resources });
        yard.Add(new InvasionBaseLayoutProvider());

        var layout = Assets.Get<BaseDefenceLayoutProvider>().Find(layoutIndex)!;
        yard.Place(layout.Object.CopyAsTemplate(), -layout.connectionPoint.LocalPosition);
        return yard;
    }

    private static void AddEditor(SceneObject yard)
    {
        var area = yard.AddActionArea(new Vector3(0, 0, -2), side: 2, fillSeconds: 0.6f);
        (area.hideOnComplete, area.hideFillOnComplete) = (false, true);
        area.Object.FindChild("Looks")!.AddChild("Icon")
            .Add(new GroundDecal { Sprite = Icons.Of(LootType.Hammer_1), Size = new(1.3f), Order = 2 });

        var frame = yard.AddChild("View frame");
        var corners = frame.Add(new GridViewFrame
        {
            LeftBottom = frame.AddChild("Left bottom").Transform,
            RightTop = frame.AddChild("Right top").Transform,
            Inset = new Vector3(3, 0, 2),
        });

        // Steeper than in play, so that an object hides little of the tile behind it.
        var focus = frame.AddChild("Focus");
        var view = focus.AddChild("View", active: false);
        view.Add(new ViewPoint
        {
            Follow = focus.Transform,
            FollowOffset = new Vector3(0, 33, -15),
            AimOffset = new Vector3(0, 0, -2),
            Damping = 0,
            BlendTime = 0.6f,
        });

        var controller = yard.Add(new GridModeController
        {
            _cameraFocuser = focus.Add(new CameraFocuser { focusVirtualCam = view }),
            _actionArea = area.Object,
            _leftBottom = corners.LeftBottom,
            _rightTop = corners.RightTop,
        });
        area.onFillComplete.Wire(controller, c => c.EnterGridMode());
    }
}
