/*
 * Draws the shield's charges from two static events of ProtectiveShield: one brings the counts and
 * redraws the row, the other moves the fill of the charge that is coming back. The view remembers
 * the last counts, to tell which charges were gained or lost and which item is filling.
 */
namespace Grimhold.Gameplay;

/// <summary>One charge of the shield on the heads-up display.</summary>
public sealed class ProtectiveShieldItemView : Element
{
    [Authored] public Image _shieldFillImage = null!;
    [Authored] public Effect _enabledParticle = null!;
    [Authored] public Effect _destroyedParticle = null!;

    public void SetFillAmount(float fill) => _shieldFillImage.Fill = fill;

    public void SetEnabledState(bool isShown) => Object.SetActive(isShown);

    public void PlayParticle() => _enabledParticle.Play();

    public void PlayDestroyedParticle() => _destroyedParticle.Play();
}

/// <summary>The charges of the shield: full when ready, and the next one filling.</summary>
public sealed class ProtectiveShieldView : Element
{
    /// <summary>One for each charge that there can be.</summary>
    [Authored] public ProtectiveShieldItemView[] _shieldFillItems = [];

    private int _currentShieldCount;
    private int _maxShieldCount;

    protected override void OnEnabled()
    {
        ProtectiveShield.OnShieldCountUpdate += OnShieldCountUpdate;
        ProtectiveShield.OnShieldCooldownUpdate += OnShieldCooldownUpdate;
        var shield = ProtectiveShield.Instance;
        // The events report only changes, so the present state is fetched here. Without a living
        // shield both counts are 0 and every item is hidden.
        OnShieldCountUpdate(shield?.ActiveShieldCount ?? 0, shield?.MaxShieldCount ?? 0);
    }

    protected override void OnDisabled()
    {
        ProtectiveShield.OnShieldCountUpdate -= OnShieldCountUpdate;
        ProtectiveShield.OnShieldCooldownUpdate -= OnShieldCooldownUpdate;
    }

    private void OnShieldCountUpdate(int current, int max)
    {
        var before = _currentShieldCount;
        (_currentShieldCount, _maxShieldCount) = (current, max);
        for (var i = 0; i < _shieldFillItems.Length; i++)
        {
            var item = _shieldFillItems[i];
            item.SetEnabledState(i < max);
            // The item at index current is left to the cooldown event. With 1 of 3 ready, item 0
            // is full, item 2 empty, and item 1 keeps its fill until the next progress arrives.
            if (i != current) item.SetFillAmount(i < current ? 1 : 0);

            // Going from 1 to 3 plays the gain on items 1 and 2; going from 3 to 2 plays the loss
            // on item 2.
            if (i >= before && i < current) item.PlayParticle();
            else if (i < before && i >= current) item.PlayDestroyedParticle();
        }
    }

    private void OnShieldCooldownUpdate(float progress)
    {
        // When all charges are ready, or the row has too few items, no item stands for the next
        // charge and the index could run past the array.
        if (_currentShieldCount < Math.Min(_maxShieldCount, _shieldFillItems.Length))
            _shieldFillItems[_currentShieldCount].SetFillAmount(progress);
    }
}
