namespace Grimhold.Gameplay;

/// <summary>Gives back, once at each load, key items without which a world could no longer be finished.</summary>
public abstract class QuestFixer : SceneComponent
{
    /// <summary>Whether all that <see cref="Fix"/> checks has been loaded.</summary>
    protected abstract bool CanJudge { get; }

    private static LootDataContainer Wallets => DataManager.Instance.Get<LootDataContainer>();

    protected abstract void Fix();

    protected override void OnStarted() => Run(FixWhenLoaded());

    /// <summary>How many the player carries or can still pick up.</summary>
    protected static BigInteger InWorld(LootType item) =>
        Wallets.GetLoot(item) + LootLoader.instance.savedLootDatas.Count(loose => loose.LootType == item);

    protected static void Give(LootType item, BigInteger amount)
    {
        if (amount > 0) Wallets.AddLoot(item, amount, new AnalyticsPlacement(Placement.free));
    }

    private IEnumerator<Wait> FixWhenLoaded()
    {
        do yield return Wait.NextFrame();
        while (!LootLoader.instance.inited || !CanJudge);

        Fix();
    }
}
