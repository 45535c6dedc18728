namespace Grimhold.Progression;

/// <summary>Keeps a label at the balance of one currency.</summary>
public abstract class BalanceCounter(LootType currency) : SceneComponent
{
    [Authored] public Label Text = null!;

    private BigInteger _shown = -1;

    protected abstract string Format(BigInteger balance);

    protected override void OnUpdate()
    {
        var balance = ChestsManager.GetCurrency(currency);
        if (balance != _shown) Text.Text = Format(_shown = balance);
    }
}

public sealed class HardCounter() : BalanceCounter(LootType.Gem_1)
{
    protected override string Format(BigInteger balance) => balance.ToString();
}

public sealed class SoftCounter() : BalanceCounter(LootType.Coin_1)
{
    protected override string Format(BigInteger balance) => StringFormats.FormatBigInt(balance);
}

/// <summary>Gives the image of its object the chests' picture of gems.</summary>
public sealed class HardIconReplacer : SceneComponent
{
    protected override void OnWake() => Require<Image>().Sprite = ChestsManager.Instance.Config.HardIcon;
}

/// <summary>Gives the image of its object the chests' picture of coins.</summary>
public sealed class SoftIconReplacer : SceneComponent
{
    protected override void OnWake() => Require<Image>().Sprite = ChestsManager.Instance.Config.SoftIcon;
}
