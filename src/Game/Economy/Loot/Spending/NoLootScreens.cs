namespace Grimhold.Economy;

/// <summary>What the player is short of, and where he noticed.</summary>
public sealed record NoLootScreenProperties(LootType LootType, BigInteger RequiredAmount, AnalyticsPlacement Placement);

/// <summary>Stand-in for the screens that offer more gems or loot: a toast says that there is not enough.</summary>
public sealed class NoLootScreens : StandIn<NoLootScreens>
{
    private const float ToastSeconds = 1.5f;

    /// <summary>Shows a screen and ends when it has closed.</summary>
    public Func<NoLootScreenProperties, CancellationToken, Task> Show { get; set; } = ShowToast;

    /// <summary>Closes whichever is open.</summary>
    public Action Close { get; set; } = static () => { };

    private static Task ShowToast(NoLootScreenProperties shortage, CancellationToken token)
    {
        var text = LocaHelper.GetText("loot_not_enough", TmpSpriteHelper.GetSprite(shortage.LootType));
        Project.Container.Resolve<UI.Management.UIManager>()
            .TryOpen<IToastPopup>(new ToastPopupProperties(text, ToastSeconds));
        return Task.CompletedTask;
    }
}
