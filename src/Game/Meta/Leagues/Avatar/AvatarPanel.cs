namespace Grimhold.Meta;

/// <summary>A portrait in a square frame.</summary>
public sealed class AvatarPanel : Element
{
    /// <summary>Only a portrait that the player can change needs one.</summary>
    [Authored] public Button? _avatarButton;

    /// <summary>Keeps its aspect, and lies under a mask.</summary>
    [Authored] public Image _avatarImage = null!;

    /// <summary>Shows the player's own portrait, and follows its changes.</summary>
    [Authored] public bool isPlayers;

    private AvatarHandler? _avatarHandler;

    /// <summary>A picture that is not square is enlarged until it fills the frame.</summary>
    public void SetAvatar(Sprite? avatar)
    {
        (_avatarImage.Sprite, _avatarImage.Alpha) = (avatar, avatar is null ? 0 : 1);
        if (avatar is null) return;

        var scale = MathF.Max(avatar.Width, avatar.Height) / MathF.Min(avatar.Width, avatar.Height);
        _avatarImage.Transform.LocalScale = new Vector3(scale, scale, 1);
    }

    protected override void OnWake() => _avatarButton?.OnClick.Add(AvatarUtils.SelectAvatar);

    protected override void OnStarted() => _avatarButton?.Interactable = isPlayers;

    protected override void OnEnabled()
    {
        if (!isPlayers) return;

        _avatarHandler = SceneContextHelper.ResolveUsingDi<AvatarHandler>(SceneContextType.Project);
        _avatarHandler.OnAvatarChanged += ShowOwn;
        ShowOwn();
    }

    protected override void OnDisabled() => _avatarHandler?.OnAvatarChanged -= ShowOwn;

    private void ShowOwn() => SetAvatar(_avatarHandler!.Avatar);
}
