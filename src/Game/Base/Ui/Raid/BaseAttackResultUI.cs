namespace Grimhold.Base;

/// <summary>The brain power that a raid has moved.</summary>
public sealed class BaseAttackResultUI : SceneComponent
{
    /// <summary>Shown if the attacker has won, and if he has not.</summary>
    [Authored] public List<SceneObject> _winViews = [], _lostViews = [];

    [Authored] public Label _amountLabel = null!;

    /// <summary>The attacker was somebody else, so his gain is shown as the player's loss.</summary>
    [Authored] public bool _isOpponent;

    private int _amount;
    private Tween? _count;

    public void SetAmount(int value, int rating)
    {
        _count?.Stop();

        // Somebody else may have got away with something although he missed the first milestone.
        var hasWon = rating > 0 || (_isOpponent && value > 0);
        foreach (var view in _winViews) view.SetActive(hasWon);
        foreach (var view in _lostViews) view.SetActive(!hasWon);

        if (_isOpponent) _amountLabel.Text = hasWon ? $"{BaseInfoUI.BrainOrbTag}{-value}" : "";
        else ShowAmount(value);
    }

    /// <summary>Counts up to the value within a second of real time.</summary>
    public void UpdateAmount(int value) =>
        _count = Tween.Count(_amount, value, 1, ShowAmount).InRealTime().EndWith(this);

    private void ShowAmount(int amount)
    {
        _amount = amount;
        _amountLabel.Text = $"{BaseInfoUI.BrainOrbTag}{(amount < 1 ? "" : "+")}{amount}";
    }
}
