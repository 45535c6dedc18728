namespace Grimhold.Base;

/// <summary>The brain power that a raid has moved.</summary>
public sealed class BaseAttackResultUI : SceneComponent
{
    /// <summary>Shown if the attacker reached a milestone, and if he did not.</summary>
    [Authored] public List<SceneObject> _winViews = [], _lostViews = [];

    [Authored] public Label _amountLabel = null!;

    /// <summary>The attacker was somebody else, so his gain is shown as the player's loss.</summary>
    [Authored] public bool _isOpponent;

    private int _amount;
    private Tween? _count;

    public void SetAmount(int value, int rating)
    {
        _count?.Stop();
        foreach (var view in _winViews) view.SetActive(rating > 0);
        foreach (var view in _lostViews) view.SetActive(rating < 1);

        if (_isOpponent) _amountLabel.Text = rating > 0 ? $"{BaseInfoUI.BrainOrbTag}{-value}" : "";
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
