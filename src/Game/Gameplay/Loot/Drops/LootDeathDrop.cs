/*
 * Init subscribes to the collect event of each pickup and puts up an indicator. Each pickup that
 * the player begins to collect then leaves the list, and the one that empties it removes this drop
 * from the dropper and destroys it.
 */
namespace Grimhold.Gameplay;

/// <summary>The place of a death, marked until the player has fetched all that he lost there.</summary>
public sealed class LootDeathDrop : SceneComponent
{
    /// <summary>What still lies here.</summary>
    public List<LootDeathData> lootDeathDatas { get; init; } = [];

    public UIIndicator? uIIndicator { get; private set; }

    public void Init()
    {
        RegisterForLootCollect();
        CreateIndicator();
    }

    public void CreateIndicator() =>
        uIIndicator = UIIndicatorsController.instance.CreateNewIndicator(IndicatorType.DeathLootDrop, Transform);

    public void RegisterForLootCollect()
    {
        // The views must be assigned before this runs, because an entry without one gets no
        // handler.
        foreach (var loss in lootDeathDatas) loss.lootView?.onPlayerBeginCollect += OnLootViewBeginCollect;
    }

    public void OnLootViewBeginCollect(LootView lootView)
    {
        lootDeathDatas.RemoveAll(loss => loss.lootView == lootView);
        if (lootDeathDatas.Count > 0) return;

        LootContainerDeathDroper.instance?.OnLootDeathDropFullCOllect(this);
        DestroyDrop();
    }

    /// <summary>
    /// The pickups are left alone; RemoveFirstDrop pools them before it calls this.
    /// </summary>
    public void DestroyDrop()
    {
        uIIndicator?.Object.Destroy();
        Object.Destroy();
    }
}
