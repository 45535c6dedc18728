namespace Grimhold.Meta;

/// <summary>
/// A box is earned before its screen opens, and gives its contents only afterwards. This brings back the boxes that
/// were on the screen, or waiting for it, when the game was closed.
/// </summary>
public sealed class UnopenedLootBox : SceneComponent
{
    private const string Key = "unopened_loot_box";
    private const char Separator = '\n';

    [Inject] private readonly RewardPresenter _presenter = null!;

    private static List<string> Ids
    {
        get => [.. Prefs.GetString(Key).Split(Separator, StringSplitOptions.RemoveEmptyEntries)];
        set
        {
            if (value.Count > 0) Prefs.SetString(Key, string.Join(Separator, value));
            else Prefs.Delete(Key);
        }
    }

    internal static void Remember(string id, int count = 1) => Ids = [.. Ids, .. Enumerable.Repeat(id, count)];

    /// <summary>Forgets one box of that kind.</summary>
    internal static void Forget(string id)
    {
        var ids = Ids;
        if (ids.Remove(id)) Ids = ids;
    }

    protected override void OnStarted()
    {
        if (Prefs.Has(Key)) Run(Reopen());
    }

    private IEnumerator<Wait> Reopen()
    {
        // The screen and its queue outlive a restart of the scene: only what they leave over is opened here.
        yield return Wait.Until(() => ScreenOwner.IsTurnFree && !_presenter.HasWaitingBoxes);

        var leftOver = Ids;
        Ids = [];
        foreach (var id in leftOver) _presenter.OpenLootBox(new(id, 1), new(Placement.shop)).Forget();
    }
}
