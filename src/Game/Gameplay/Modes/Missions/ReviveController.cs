namespace Grimhold.Gameplay;

/// <summary>The revive offer of the missions. Each offer ends with at most one of its two answers.</summary>
public sealed class ReviveController : SceneService<ReviveController>
{
    /// <summary>Seconds that the player has to decide.</summary>
    [Authored] public float cdTimer;

    /// <summary>Seconds before he can accept, since a tap was most likely meant for the fight.</summary>
    [Authored] public float readingTimer;

    /// <summary>Seconds before he can decline.</summary>
    [Authored] public float noThanksTimer;

    [Authored] public UIMenu reviveMenu = null!;
    [Authored] public Label cdText = null!;
    [Authored] public Image fillImg = null!;
    [Authored] public SceneObject noThanksObject = null!;
    [Authored] public Group answers = null!;
    [Authored] public PurchaseButtonRewardedVideo rvButton = null!;
    [Authored] public LootPurchaseButton gemsButton = null!;

    /// <summary>A decision is pending.</summary>
    public bool canRevive;

    private Action? onRevive;
    private Action? onNotRevive;

    /// <summary>While the offer is open, nobody shoots or strikes.</summary>
    public static bool IsOffering => instance is { canRevive: true };

    public float currTimer { get; private set; }

    /// <param name="adsPlace">The name of an <see cref="AdsPlacementType"/>.</param>
    public void EnableReviveMenu(Action onRevive, Action onNotRevive, string adsPlace)
    {
        (this.onRevive, this.onNotRevive, canRevive) = (onRevive, onNotRevive, true);
        AdsController.instance.OnRewardedOpportunity(adsPlace);
        if (AdsController.instance.isVIP)
        {
            Revive();
            return;
        }

        reviveMenu.Build();
        rvButton.SetAdsPlacement(Enum.TryParse(adsPlace, out AdsPlacementType type) ? type : AdsPlacementType.ReviveDM);
        Run(Offer());
    }

    public void Revive() => Decide(onRevive);

    public void NoThanks() => Decide(onNotRevive);

    /// <summary>Closes the offer without an answer: the mission has ended in another way.</summary>
    public void Withdraw() => Decide(answer: null);

    private void Decide(Action? answer)
    {
        if (!canRevive) return;

        canRevive = false;
        StopRoutines();
        answer?.Invoke();
        reviveMenu.Close();
    }

    private IEnumerator<Wait> Offer()
    {
        // Over a menu that the player has opened in this very frame, the offer would stand still and hide the way out.
        yield return ScreenOwner.Turn();
        reviveMenu.Open(over: true);
        yield return Wait.For(CountDownToRefusal());
    }

    private IEnumerator<Wait> CountDownToRefusal()
    {
        var shown = -1;
        for (currTimer = cdTimer; currTimer > 0;)
        {
            var seconds = (int)MathF.Ceiling(currTimer);
            if (seconds != shown) cdText.Text = $"{shown = seconds}";

            fillImg.Fill = currTimer / cdTimer;
            answers.Interactable = cdTimer - currTimer >= readingTimer;
            noThanksObject.SetActive(cdTimer - currTimer >= noThanksTimer);
            yield return Wait.NextFrame();

            // The offer must not run out under a player who is paying for it.
            if (!rvButton.IsPurchasing && !gemsButton.IsPurchasing) currTimer -= Time.Delta;
        }

        NoThanks();
    }
}
