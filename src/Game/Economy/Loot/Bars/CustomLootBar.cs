namespace Grimhold.Economy;

/// <summary>Keeps a text on a screen in sync with the player's balance of one kind.</summary>
public sealed class CustomLootBar : SceneComponent
{
    [Authored] public LootType lootType;
    [Authored] public CustomLootBarUI customLootBarUI = null!;
    [Authored] internal LootContainer? _targetLootContainer;

    public event Action? onBarUpdate;

    public LootContainer TargetLootContainer => _targetLootContainer ??= PlayerLootCollector.instance.lootContainer;

    public BigInteger amount { get; private set; }

    protected override void OnStarted()
    {
        TargetLootContainer.onLootLoaded += Refresh;
        LootContainer.onLootChanged += OnLootChanged;
        if (TargetLootContainer.IsLootLoaded) Refresh();
    }

    protected override void OnGone()
    {
        _targetLootContainer?.onLootLoaded -= Refresh;
        LootContainer.onLootChanged -= OnLootChanged;
    }

    private void OnLootChanged(LootContainerData carried)
    {
        if (carried.lootType == lootType) Refresh();
    }

    private void Refresh()
    {
        amount = TargetLootContainer.GetContainerLootData(lootType).amount;
        customLootBarUI.UpdateBar(amount);
        onBarUpdate?.Invoke();
    }
}

/// <summary>The text of a <see cref="CustomLootBar"/>.</summary>
public sealed class CustomLootBarUI : SceneComponent
{
    [Authored] public Label amountText = null!;

    /// <summary>The prefix of every amount except 0.</summary>
    [Authored] public string prefixString = "";

    [Authored] public string zeroText = "<sprite=0>0";

    /// <summary>Whether <see cref="zeroText"/> is the key of a text.</summary>
    [Authored] public bool translated;

    public void UpdateBar(BigInteger amount)
    {
        if (amount.IsZero) SetCustomText(translated ? LocaHelper.GetText(zeroText) : zeroText);
        else SetCustomText(prefixString + StringFormats.FormatBigInt(amount));
    }

    public void SetCustomText(string text) => amountText.Text = text;
}
