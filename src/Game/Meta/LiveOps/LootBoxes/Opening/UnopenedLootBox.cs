namespace Grimhold.Meta;

/// <summary>
/// A box is paid for before its screen opens, and gives its contents only afterwards. This brings back one that was on
/// the screen when the game was closed.
/// </summary>
public sealed class UnopenedLootBox : SceneComponent
{
    private const string Key = "unopened_loot_box";

    [Inject] private readonly UIManager _uiManager = null!;

    internal static void Remember(string id) => Prefs.SetString(Key, id);

    internal static void Forget() => Prefs.Delete(Key);

    protected override void OnStarted()
    {
        if (Prefs.Has(Key)) Run(Reopen());
    }

    private IEnumerator<Wait> Reopen()
    {
        yield return Wait.Until(static () => !GameController.isOnLoading);

        // The screen outlives a restart of the scene, and may have granted the box meanwhile.
        if (Prefs.GetString(Key) is not "" and var id)
            _uiManager.TryOpen<ILootBoxView>(new LootBoxViewProperties(new(id, 1), new(Placement.shop)));
    }
}
