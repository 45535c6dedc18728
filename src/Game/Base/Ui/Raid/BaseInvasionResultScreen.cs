/*
 * Shows the outcome of a raid and decides how the player may leave it. If the roulette is offered,
 * the continue button is hidden, and the way out is to skip or to multiply first. Skipping and
 * continuing share one handler, which closes the screen; multiplying only updates the amount and
 * brings the continue button back.
 */
namespace Grimhold.Base;

public interface IBaseInvasionResultScreen : IScreen;

public sealed class BaseInvasionResultScreenProperties(
    UserBaseRankedData invasionBaseData, int brainCollected, int[] ratingMilestones, int starsRating)
    : ScreenPropertiesBase
{
    public UserBaseRankedData InvasionBaseData => invasionBaseData;

    /// <summary>The amount collected, minus the bet if the first milestone was missed.</summary>
    public int BrainCollected => brainCollected;

    public int[] RatingMilestones => ratingMilestones;

    public int StarsRating => starsRating;
}

/// <summary>What a raid has won or lost, with the offer to multiply a win.</summary>
public sealed class BaseInvasionResultScreen : UIScreen<BaseInvasionResultScreenProperties>, IBaseInvasionResultScreen
{
    /// <summary>Holds a place in the queue of menus, so that none of them comes up behind the result.</summary>
    [Authored] public UIMenu _menu = null!;

    [Authored] public InvasionRatingUI _rating = null!;
    [Authored] public ClickableButton _continueButton = null!;
    [Authored] public BaseAttackResultUI _result = null!;
    [Authored] public BasePlayerProfile _targetProfile = null!;
    [Authored] public BaseResultMultiplyUI _multiply = null!;

    private bool _skipNextCoffeeTime;

    public override ScreenType ScreenType => ScreenType.Popup;

    /// <summary>
    /// Hooked up once for the screen's lifetime, so reopening it does not add the handlers a second
    /// time.
    /// </summary>
    protected override void OnCreated()
    {
        _continueButton.OnClick.Add(HandleContinue);
        _multiply.OnSkip += HandleContinue;
        _multiply.OnMultiplied += HandleMultiplied;
    }

    protected override void OnOpening()
    {
        var (amount, stars) = (Properties.BrainCollected, Properties.StarsRating);
        _menu.Open();
        _rating.SetRating(stars);
        _targetProfile.SetData(Properties.InvasionBaseData);
        _result.SetAmount(amount, stars);
        // Cleared at each opening, or a win multiplied earlier would still count for this raid.
        _skipNextCoffeeTime = false;

        // Both must hold: at least one star, and an amount that the roulette accepts. A loss
        // therefore goes straight to the continue button.
        var offersRoulette = stars > 0 && _multiply.IsAllowed(amount);
        if (offersRoulette)
        {
            _multiply.Show(amount);
            GiveTimeToRead(_multiply._choices);
        }
        else
        {
            _multiply.Hide();
        }

        _continueButton.Object.SetActive(!offersRoulette);
    }

    protected override void OnClosing()
    {
        _menu.Close();
        _menu.CloseFast();
    }

    private void HandleMultiplied(int newTotal)
    {
        // Remembered until the player continues, so that leaving after a multiplied win does not
        // set PostponedCoffeeTime.
        _skipNextCoffeeTime = true;
        _result.UpdateAmount(newTotal);
        _continueButton.Object.SetActive(true);
    }

    private void HandleContinue()
    {
        // A second click while the screen is already closing must not set the flag or close it
        // again.
        if (!IsStaying) return;

        if (!_skipNextCoffeeTime) BaseAttackController.PostponedCoffeeTime = true;
        UI_Close();
    }
}
