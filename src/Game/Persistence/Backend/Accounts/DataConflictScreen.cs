/*
 * Lets the player choose between two saves and hands the answer back to the code that asked. The
 * opener builds the properties, opens the screen with them and awaits OnSelected, which all three
 * buttons feed. DataConflictPrompt forces a choice, while LoginFlowHandler allows cancelling when
 * accounts are merged.
 */
namespace Grimhold.Persistence;

public interface IDataConflictScreen : IScreen;

/// <summary>The two saves to choose from, and the event that reports the choice.</summary>
public sealed class DataConflictScreenProperties(MetaDataSummary remoteProfile, MetaDataSummary currentProfile)
    : ScreenPropertiesBase
{
    /// <summary>Reports <see cref="ConflictResolutionType.None"/> for the close button.</summary>
    public ObservableEvent<ConflictResolutionType> OnSelected { get; } = new();

    public MetaDataSummary RemoteProfile => remoteProfile;

    public MetaDataSummary CurrentProfile => currentProfile;

    /// <summary>
    /// False unless the opener sets it. An opener that does must handle None, as LoginFlowHandler
    /// does by closing the screen and ending the merge.
    /// </summary>
    public bool CanCancel { get; init; }
}

/// <summary>Shows two saves side by side. It only reports the choice: whoever opened it closes it.</summary>
public sealed class DataConflictScreen : UIScreen<DataConflictScreenProperties>, IDataConflictScreen
{
    [Authored] internal Profile _remoteProfile = null!;
    [Authored] internal Profile _currentProfile = null!;
    [Authored] internal Button _closeButton = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnCreated()
    {
        // The handlers read Properties at the click, not here, so the answer goes to the question
        // that is shown then.
        _closeButton.OnClick.Add(() => OnProfileSelected(ConflictResolutionType.None));
        _remoteProfile.Button.OnClick.Add(() => OnProfileSelected(ConflictResolutionType.Remote));
        _currentProfile.Button.OnClick.Add(() => OnProfileSelected(ConflictResolutionType.Local));
    }

    protected override void OnOpening()
    {
        _closeButton.Object.SetActive(Properties.CanCancel);
        _remoteProfile.Apply(Properties.RemoteProfile);
        _currentProfile.Apply(Properties.CurrentProfile);
        // The close button is left out, since None picks neither save.
        GiveTimeToRead(TimeToRead, _remoteProfile.Button, _currentProfile.Button);
    }

    private void OnProfileSelected(ConflictResolutionType resolutionType) =>
        Properties.OnSelected.SafeInvoke(resolutionType);

    /// <summary>The panel of one save.</summary>
    public sealed record Profile(Button Button, Label levelTmp, Label gemCountTmp)
    {
        public void Apply(MetaDataSummary summary)
        {
            levelTmp.Text = $"{LocaHelper.GetText("Generic.Level")} {summary.Level}";
            gemCountTmp.Text = $"{TextHelper.GetSprite(LootType.Gem_1)} {summary.GemCount.ReturnWithUnit(2)}";
        }
    }
}
