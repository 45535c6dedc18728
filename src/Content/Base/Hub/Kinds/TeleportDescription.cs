namespace Grimhold.Content;

/// <summary>The portal between a story world and the hub. A returning hero stands in front of it.</summary>
public sealed class TeleportDescription : ObjectDescription
{
    private const float PadSide = 2.2f;

    /// <summary>Where it leads: <c>Base</c> or <c>Story</c>.</summary>
    public GameMode To = GameMode.Base;

    public override Bounds? Footprint => new Bounds(new(-1.4f, 0, -2.4f), new(1.4f, 0, 1.2f));

    public override void Build(ObjectSite site)
    {
        site.Expect(To is GameMode.Base or GameMode.Story, "Base or Story to lead to");

        var isWayHome = To == GameMode.Base;
        var sign = isWayHome ? HubIcons.Station : Icons.Flag;
        var portal = site.Root.AddModel("Portal", HubMeshes.Portal);
        portal.AddEffect("Swirl", Effects.PortalSwirl).Running();
        portal.AddChild("Sign", new Vector3(0, 1.5f, 0.7f)).Add(new Billboard { Sprite = sign, Size = new(1.3f) });

        var teleport = portal.Add(new TeleportBuilding
        {
            ModeTeleporter = To,
            SavedPosition = isWayHome ? portal.AddChild("Return", new Vector3(0, 0, -2)).Transform : null,
            TeleportSprite = sign,
            HelpArrow = portal.AddHelpArrow(Icons.Backpack, height: 3.9f),
            UseNotif = isWayHome,
        });

        // The pad to the hub fills slowly, so that the hero does not trigger it by accident in a fight.
        var pad = portal.AddActionArea(Vector3.Up * 0.06f, PadSide, fillSeconds: isWayHome ? 2 : 0.5f);
        pad.onFillComplete.Wire(teleport, it =>
        {
            Sound.Play(SoundKeys.Respawn);
            it.TriggerTeleport();
        });

        // Without the base system the hub is left by its button, and a fountain stands in the portal's place.
        if (!isWayHome) AddFountain(site.Root);
    }

    private static void AddFountain(SceneObject place)
    {
        var fountain = place.Adopt(Props.Create("fountain"));
        fountain.Add(new HideOnBaseAB());
        fountain.AddBlock(Props.FootprintOf("fountain"));
    }
}
