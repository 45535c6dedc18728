namespace Grimhold.Base;

/// <summary>A row with a base that can be raided for a bet.</summary>
public abstract class BaseAttackDefenceItemUI : SceneComponent
{
    [Authored] public Button _attackButton = null!;

    /// <summary>Dims the button while the player cannot pay.</summary>
    [Authored] public Group _attackGroup = null!;

    [Authored] public Label _priceLabel = null!;
    [Authored] public BasePlayerProfile _profile = null!;
    [Authored] public BaseAttackResultUI _result = null!;

    [Inject] private readonly SignalBus _signalBus = null!;

    private ReadingTime _reading;

    public UserBaseRankedData Target { get; private set; } = null!;

    public void SetPrice(int price)
    {
        var canPay = BaseDefence.Save.Score >= price;
        _priceLabel.Text = price < 1 ? LocaHelper.GetText("l_free") : $"{BaseInfoUI.BrainOrbTag}{price}";
        (_attackButton.Interactable, _attackGroup.Alpha) = (canPay, canPay ? 1 : 0.8f);
    }

    protected override void OnWake() => _attackButton.OnClick.Add(Attack);

    protected void ShowTarget(UserBaseRankedData target, int price)
    {
        // A new list may arrive under a finger that is already on its way to somebody else.
        if (Target is { } shown && shown.Identity != target.Identity) _reading.Begin();

        Target = target;
        Object.SetActive(true);
        _profile.SetData(target);
        _attackButton.Object.SetActive(!target.IsInvaded);
        SetPrice(price);
    }

    private void Attack()
    {
        if (!_reading.TakesPress() || SecondTap.Refuse()) return;

        _signalBus.Fire(new BaseSignals.InvadeBaseRequestSignal(Target));
    }
}

/// <summary>An opponent. Once he has been raided, the result takes the place of the button.</summary>
public sealed class BaseAttackItemUI : BaseAttackDefenceItemUI
{
    [Authored] public SceneObject _tutorialHand = null!;

    /// <summary>Covers a row that the tutorial keeps the player from.</summary>
    [Authored] public SceneObject _tutorialBg = null!;

    public void SetUp(UserBaseRankedData data)
    {
        ShowTarget(data, BaseAttackScoring.CreateAttackScoreConfig(data.UserBase.PlayerScore).Price);
        _result.Object.SetActive(data.IsInvaded);

        // Until a raid ends, the rating is still the one that came with the base.
        _result.SetAmount(data.Stolen, data.Stolen > 0 ? data.UserBase.BaseDefenseRating : 0);

        // The row outlives the tutorial.
        _tutorialHand.SetActive(false);
        _tutorialBg.SetActive(false);
    }

    public void DisableForTutorial()
    {
        _attackButton.Object.SetActive(true);
        _attackButton.Interactable = false;
        _result.Object.SetActive(false);
        _tutorialBg.SetActive(true);
    }

    public void SetFree()
    {
        SetPrice(0);
        _tutorialHand.SetActive(true);
    }
}

/// <summary>An attack on the player's base. The row is removed when the time for revenge is over.</summary>
public sealed class BaseDefenceItemUI : BaseAttackDefenceItemUI
{
    [Authored] public InvasionRatingUI _rating = null!;
    [Authored] public ProgressTimerView _timer = null!;

    public void SetUp(BaseDefenceData data)
    {
        ShowTarget(data.BaseUserData, BaseAttackScoring.GetRevengeRatingPrice(data));
        _rating.SetRating(data.InvasionRating);
        _result.SetAmount(data.Loss, data.InvasionRating);
        _timer.SetCountdown(data.StartAttackTime, data.EndAttackTime, () => Object.SetActive(false));
    }
}
