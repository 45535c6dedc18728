/*
 * Turns ids from the world's description into the references that a fixer component needs. The
 * base class sets the order: Build checks the placement, then Connect calls the subclass's Create
 * and adds the result to the root. A subclass holds just its ids and the lookups that fill the
 * component's fields, while the rules for giving items back belong to the component.
 */
namespace Grimhold.Content;

/// <summary>A rule that gives back lost key items. Its fields are the ids of the objects that it looks at.</summary>
public abstract class FixerDescription : ObjectDescription
{
    public override bool NeedsSpot => false;

    public override void Build(ObjectSite site) => site.Expect(site.Home is null, "a place in the world's own objects");

    /// <summary>
    /// The lookups wait for Connect because Build is where objects add the components sought here,
    /// such as the spawner that BossDescription adopts.
    /// </summary>
    public override void Connect(ObjectSite site) => site.Root.Add(Create(site));

    protected abstract SceneComponent Create(ObjectSite site);
}

/// <inheritdoc cref="World3QuestFixer"/>
public sealed class World3FixerDescription : FixerDescription
{
    public string Exchanger = "", LeftZone = "", RightZone = "";

    /// <summary>
    /// Inside the angle brackets Exchanger is the component type, and in the parentheses it is the
    /// string field of the same name.
    /// </summary>
    protected override SceneComponent Create(ObjectSite site) => new World3QuestFixer
    {
        batteryExchanger = site.Find<Exchanger>(Exchanger),
        leftBatteryArea = site.Find<LootDropArea>(LeftZone),
        rightBatteryArea = site.Find<LootDropArea>(RightZone),
    };
}

/// <inheritdoc cref="World6QuestFixer"/>
public sealed class World6FixerDescription : FixerDescription
{
    public string Exchanger = "", Zone = "";

    protected override SceneComponent Create(ObjectSite site) => new World6QuestFixer
    {
        crowbarExchanger = site.Find<Exchanger>(Exchanger),
        finalBossArea = site.Find<LootDropArea>(Zone),
    };
}

/// <inheritdoc cref="World6Hotfix"/>
public sealed class World6HotfixDescription : FixerDescription
{
    public string Exchanger = "", Steps = "";

    /// <summary>
    /// The key comes from the class name and not from site.Key, so renaming the class changes the
    /// key, and two of these would share it.
    /// </summary>
    protected override SceneComponent Create(ObjectSite site) => new World6Hotfix
    {
        key = nameof(World6Hotfix),
        crowbarExchenger = site.Find<Exchanger>(Exchanger),
        windmillBossStepQuest = site.Find<StepsQuest>(Steps),
    };
}

/// <inheritdoc cref="World7QuestFixer"/>
public sealed class World7FixerDescription : FixerDescription
{
    public string Steps = "", Bosses = "";

    /// <summary>
    /// Bosses goes through FindAll and may stand for several spawners, while Steps stands for one
    /// quest.
    /// </summary>
    protected override SceneComponent Create(ObjectSite site) => new World7QuestFixer
    {
        portalQuest = site.Find<StepsQuest>(Steps),
        bossRoomSpawners = site.FindAll<BossRoomSpawner>(Bosses),
    };
}

/// <inheritdoc cref="World8QuestFixer"/>
public sealed class World8FixerDescription : FixerDescription
{
    public string BossSteps = "", ZoneSteps = "";

    /// <summary>
    /// Both ids lead to a StepsQuest, so the type of the lookup cannot tell them apart if they are
    /// swapped.
    /// </summary>
    protected override SceneComponent Create(ObjectSite site) => new World8QuestFixer
    {
        skullBossQuest = site.Find<StepsQuest>(BossSteps),
        skullsAreaQuest = site.Find<StepsQuest>(ZoneSteps),
    };
}

/// <inheritdoc cref="World10QuestFixer"/>
public sealed class World10FixerDescription : FixerDescription
{
    public string BombBoss = "", BombZone = "", FinalBoss = "", FinalZone = "";

    protected override SceneComponent Create(ObjectSite site) => new World10QuestFixer
    {
        bombBossSpawner = site.Find<BossRoomSpawner>(BombBoss),
        bombArea = site.Find<LootDropArea>(BombZone),
        finalBossSpawner = site.Find<BossRoomSpawner>(FinalBoss),
        finalArea = site.Find<LootDropArea>(FinalZone),
    };
}
