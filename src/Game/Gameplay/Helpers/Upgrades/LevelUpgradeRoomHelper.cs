namespace Grimhold.Gameplay;

/// <summary>A helper at home: its object is shown while that helper is not out with the hero.</summary>
public sealed class LevelUpgradeRoomHelper : SceneComponent
{
    [Authored] public HelperType helperType;

    protected override void OnStarted()
    {
        HelpersController.instance.onHelperActiveChange += Show;
        Show(helperType, HelpersController.instance.GetHelperActiveState(helperType));
    }

    protected override void OnGone() => HelpersController.instance?.onHelperActiveChange -= Show;

    private void Show(HelperType type, bool isOut)
    {
        if (type == helperType) Object.SetActive(!isOut);
    }
}
