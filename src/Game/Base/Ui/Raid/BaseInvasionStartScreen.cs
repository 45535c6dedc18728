/*
 * Shows both profiles in a popup that closes itself after two seconds. The pause begins only once
 * the screen has fully opened, and closing releases it.
 */
namespace Grimhold.Base;

public interface IBaseInvasionStartScreen : IScreen;

public sealed class BaseInvasionStartScreenProperties(UserBaseRankedData invasionData, UserBaseRankedData playerData)
    : ScreenPropertiesBase
{
    public UserBaseRankedData InvasionData => invasionData;

    public UserBaseRankedData PlayerData => playerData;
}

/// <summary>Presents the two opponents for a moment, in which the game stands still.</summary>
public sealed class BaseInvasionStartScreen : UIScreen<BaseInvasionStartScreenProperties>, IBaseInvasionStartScreen
{
    private const float Seconds = 2;

    [Authored] public BasePlayerProfile _playerProfile = null!, _targetProfile = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnOpening()
    {
        _playerProfile.SetData(Properties.PlayerData);
        _targetProfile.SetData(Properties.InvasionData);
    }

    protected override void OnOpened()
    {
        // A screen already told to close must not start a pause.
        if (IsStaying) Run(Hold());
    }

    protected override void OnClosing()
    {
        // Done here and not at the end of Hold, so that closing early also releases the pause.
        StopRoutines();
        TimeManager.Unpause(this);
    }

    private IEnumerator<Wait> Hold()
    {
        TimeManager.Pause(this);
        // Real time, because game time stands still during the pause.
        yield return Wait.RealSeconds(Seconds);
        UI_Close();
    }
}
