namespace Grimhold.Meta;

public interface ILevel11AnnouncementPopup : IScreen;

/// <summary>One announced hat, and where the popup shows it.</summary>
public sealed record Level11ItemData(int hatId, Label hpText, Image? hatIcon);

/// <summary>
/// Shows the weapon and the hats of the last world. A player who has already begun a later round is taken there, with
/// a weapon and hats to survive it.
/// </summary>
public sealed class Level11AnnouncementPopup : UIScreen, ILevel11AnnouncementPopup
{
    public const int LevelToTransfer = 11;

    [Authored] public Label descriptionText = null!;
    [Authored] public Label buttonText = null!;
    [Authored] public Label winterWeaponDpsText = null!;
    [Authored] public Button closeButton = null!;
    [Authored] public WeaponType winterWeaponType;
    [Authored] public List<Level11ItemData> winterHatsHpTexts = [];
    [Authored] public WeaponType rewardWeaponType;
    [Authored] public int rewardWeaponLevel;

    /// <summary>The health that a hat is worth under the upgrade system, in place of its own bonus.</summary>
    [Authored] public double liningPercent;

    [Inject] private readonly RewardableContainer _rewardableContainer = null!;

    private bool _isAbovePrestigeOne;

    protected override void OnCreated() => closeButton.OnClick.Add(OnButtonPressed);

    protected override void OnOpening()
    {
        TimeManager.Pause(this);
        Level11AnnouncementPopupState.MarkAsSeen();
        _isAbovePrestigeOne = DataManager.Instance.Get<ProgressData>().PrestigeLevel > 1;

        var presenter = new Level11AnnouncementPresenter(
            _isAbovePrestigeOne, winterWeaponType, winterHatsHpTexts, _rewardableContainer, liningPercent);
        (descriptionText.Text, buttonText.Text) = (presenter.GetDescriptionText(), presenter.GetButtonText());
        ShowHats(presenter).Forget();
        ShowWeapon(presenter).Forget();
    }

    protected override void OnClosed() => TimeManager.Unpause(this);

    private async Task ShowHats(Level11AnnouncementPresenter presenter)
    {
        foreach (var hat in await presenter.GetHatsDisplayData(LifeToken))
        {
            var item = winterHatsHpTexts.First(entry => entry.hatId == hat.HatId);
            item.hpText.Text = hat.HpText;
            if (hat.HatIconSprite is not null) item.hatIcon?.Sprite = hat.HatIconSprite;
        }
    }

    private async Task ShowWeapon(Level11AnnouncementPresenter presenter)
    {
        if (await presenter.GetWeaponDpsText(LifeToken) is { Length: > 0 } text) winterWeaponDpsText.Text = text;
    }

    private void OnButtonPressed()
    {
        if (!IsStaying) return;

        UI_Close();
        if (!_isAbovePrestigeOne) return;

        var announcedHats = winterHatsHpTexts.Select(item => item.hatId);
        new Level11RewardHandler(rewardWeaponType, rewardWeaponLevel, announcedHats).GrantRewards();
        if (LevelController.instance is not { } levels || GameController.instance is not { } game) return;

        levels.TransferToLevel(Math.Min(LevelToTransfer, levels.worldsCount));
        DataManager.Instance.SaveNextFrame(localOnly: true);
        game.Restart();
    }
}
