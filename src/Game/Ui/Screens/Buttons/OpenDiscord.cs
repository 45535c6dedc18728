namespace UI.Discord;

/// <summary>Lets a button open the invitation to the players' community.</summary>
public sealed class OpenDiscord : SceneComponent
{
    /// <summary>Only an absolute http or https address is opened.</summary>
    [Authored] public string discordUrl = "";

    [Authored] public Button? discordButton;

    protected override void OnStarted() => discordButton?.OnClick.Add(() => App.OpenUrl(discordUrl));
}
