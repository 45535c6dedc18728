namespace Grimhold.Content;

/// <summary>
/// The rules of the hub: an event for each part of the base that is switched on, and the arrow that leads through it.
/// </summary>
public sealed class HubRulesDescription : ObjectDescription
{
    /// <summary>The id of the portal.</summary>
    public string Portal = "";

    /// <summary>What the arrow points at, in this order, as soon as the player can pay for it.</summary>
    public StepDescription[] Steps = [];

    public override bool NeedsSpot => false;

    public override void Build(ObjectSite site)
    {
        var switches = site.Root.Add(new HubSwitches());
        site.Reports("system", switches.onSystem);
        site.Reports("inventory", switches.onInventory);
        site.Reports("defence", switches.onDefence);
    }

    public override void Connect(ObjectSite site)
    {
        var holder = site.Root.AddChild("Guide");
        var arrow = holder.AddChild("Arrow", active: false);
        arrow.AddPointer(3.4f);

        site.Root.Add(new BaseOnboarding
        {
            Teleporter = site.Find<TeleportBuilding>(Portal),
            StepsInventory = [.. Steps.Select(step => step.Build(site))],
            StepsControl = [.. Steps.Where(step => !step.Inventory).Select(step => step.Build(site))],
            HelpArrow = arrow.Add(new HelpArrow()),
            HelpArrowParent = holder.Transform,
            ArrowVisuals = [arrow.AddEffect("Twinkle", Effects.Twinkle).Running().Object],
            OnBoardingSprite = Icons.Coin,
            ShopResourcesWorldData = site.World.Require<ShopResourcesWorldData>(),
        });
    }
}

/// <summary>One step of the hub's growth.</summary>
public sealed class StepDescription
{
    /// <summary>The name of the room, or the id of the building, that is bought.</summary>
    public string Buys = "";

    /// <summary>Ids of the ornaments that appear once it is bought.</summary>
    public string Shows = "";

    /// <summary>It belongs only to the variant with an inventory.</summary>
    public bool Inventory;

    internal BaseOnboarding.Step Build(ObjectSite site) => new()
    {
        Title = Buys,
        TargetsToComplete =
        [
            site.Plan.Rooms.Exists(room => room.Name == Buys)
                ? site.Find<Room>(Buys).openerDatas[0].lootDropArea
                : site.Find<LootDropArea>(Buys),
        ],
        OnDoneObjects = [.. site.FindAll<ObjectPresence>(Shows).Select(ornament => ornament.Object)],
    };
}

/// <summary>Tells the hub's wires which parts of the base this player has.</summary>
[HookOrder(-1)]
internal sealed class HubSwitches : SceneComponent
{
    [Authored] public readonly WiredEvent onSystem = new(), onInventory = new(), onDefence = new();

    protected override void OnStarted()
    {
        var system = RemoteConfigLoader.BaseSystemConfig;
        if (system.IsEnable) onSystem.Invoke();
        if (system is { IsEnable: true, UseInventory: true }) onInventory.Invoke();
        if (!BaseDefence.Config.IsActive) return;

        onDefence.Invoke();

        // The tutorial begins once the yard stands, and its first step releases the hero, who could otherwise reach the
        // portal sooner.
        if (BaseTutorialSave.GetTutorialIndex() == 0) PlayerController.instance.Toggle(false);
    }
}
