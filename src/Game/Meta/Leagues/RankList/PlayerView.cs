namespace Grimhold.Meta;

/// <summary>One row of the rank list. Filling it makes no garbage.</summary>
public sealed class PlayerView : Element
{
    [Authored] public Label _scoreText = null!, _nameText = null!, _orderText = null!;

    /// <summary>The highlight of the player's own row.</summary>
    [Authored] public SceneObject _playerObject = null!;

    [Authored] public AvatarPanel _avatarPanel = null!;

    /// <summary>The visible part of the row. It is hidden in the gap that a climbing row leaves.</summary>
    [Authored] public Rect parentRect = null!;

    /// <summary>Behind the place, in the colours of <see cref="_medalColors"/> for the first places.</summary>
    [Authored] public Image _medal = null!;

    [Authored] public Color[] _medalColors = [];

    [Inject] private readonly AvatarHandler _avatarHandler = null!;

    public void SetCurrentPlayer(long score, long order)
    {
        SetPlayerView(score, LocaHelper.GetText("you"), order, _avatarHandler.Avatar);
        _playerObject.SetActive(true);
    }

    public void SetPlayerView(long score, string playerName, long order, Sprite? avatarSprite)
    {
        _scoreText.SetNumber(score);
        _nameText.SetPlain(playerName);
        _orderText.SetNumber(order);
        _medal.Color = order >= 1 && order <= _medalColors.Length ? _medalColors[order - 1] : Color.Clear;
        _avatarPanel.SetAvatar(avatarSprite);
        _playerObject.SetActive(false);
    }
}
