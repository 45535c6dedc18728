/*
 * Fills one row of the prize table from an item that PiggyRaceManager has built.
 * PiggyRaceLeaderboardView calls SetData for the cells of its list; each highlight and place mark
 * is switched on or off there, so nothing of an earlier item stays lit.
 */
namespace Grimhold.Meta;

/// <summary>A participant in the prize table.</summary>
public sealed class PiggyRaceLeaderboardItemView : Element
{
    [Authored] public SceneObject container = null!;
    [Authored] public AvatarPanel avatar = null!;
    [Authored] public Label profileNameText = null!;
    [Authored] public List<Label> placeTexts = [];
    [Authored] public Label sharePercentageText = null!;
    [Authored] public Label rewardValueText = null!;
    [Authored] public SceneObject[] playerHighlights = [];

    /// <summary>The marks of the first place, the second and so on.</summary>
    [Authored] public SceneObject[] topPlaces = [];

    [Authored] public int maxNameLength = 16;
    [Authored] public Image mainPrize = null!;

    [Inject] private readonly PiggyRaceViewController _viewController = null!;
    [Inject] private readonly AvatarHandler _avatarHandler = null!;

    public void SetData(PiggyRaceLeaderboardItemData? item, bool isPlayer)
    {
        foreach (var highlight in playerHighlights) highlight.SetActive(isPlayer);
        container.SetActive(item is not null);
        // Without an item the container is hidden, and the labels keep their former texts.
        if (item is null) return;

        var name = item.user.DisplayName;
        // The range would throw beyond the end of a shorter name, hence the minimum. At a limit of
        // 16, a name of 20 characters loses its last 4.
        profileNameText.SetPlain(name[..Math.Min(name.Length, maxNameLength)]);
        avatar.SetAvatar(
            (isPlayer ? _avatarHandler.Avatar : null) ?? BotAvatarsUtil.GetAvatarSpriteById(item.user.PictureId));

        foreach (var place in placeTexts) place.SetNumber(item.position);
        // Places count from 1 and the array from 0: place 2 lights only topPlaces[1], and a place
        // beyond the array lights none.
        for (var i = 0; i < topPlaces.Length; i++) topPlaces[i].SetActive(item.position == i + 1);
        sharePercentageText.Text = item.sharePercentage.Percent();
        rewardValueText.Text = PiggyRaceViewController.FormatRewardAmount(item.rewardValue);
        _viewController.UpdateMainRewardIcon(mainPrize, item.isContainMainPrize, null);
    }
}
