namespace Grimhold.Base;

/// <summary>A panel of the tutorial with one button, which whoever opens it listens to.</summary>
public interface ITutorialPanel : IScreen
{
    Button ContinueButton { get; }
}

public abstract class TutorialPanel : UIScreen, ITutorialPanel
{
    [field: Authored] public Button ContinueButton { get; set; } = null!;
}

public interface IT1BaseNamePanel : ITutorialPanel;

/// <summary>Asks for the base's name.</summary>
public sealed class T1BaseNamePanel : TutorialPanel, IT1BaseNamePanel;

public interface IT1BrainPowerPanel : ITutorialPanel;

/// <summary>Explains brain power and the multiplier.</summary>
public sealed class T1BrainPowerPanel : TutorialPanel, IT1BrainPowerPanel;

public interface IT1BrainActivationPanel : ITutorialPanel;

/// <summary>Presents the brain.</summary>
public sealed class T1BrainActivationPanel : TutorialPanel, IT1BrainActivationPanel;

public interface IT2AttackExplanationPanel : ITutorialPanel;

/// <summary>Explains raids.</summary>
public sealed class T2AttackExplanationPanel : TutorialPanel, IT2AttackExplanationPanel;

public interface IT3BaseUpgradePanel : ITutorialPanel;

/// <summary>Says that the brain needs a defence.</summary>
public sealed class T3BaseUpgradePanel : TutorialPanel, IT3BaseUpgradePanel;

public interface IT4LootBoxIntroPanel : ITutorialPanel;

/// <summary>Announces the free loot box.</summary>
public sealed class T4LootBoxIntroPanel : TutorialPanel, IT4LootBoxIntroPanel;

public interface IT4PlaceUnitsPanel : ITutorialPanel;

/// <summary>Sends the player to the grid.</summary>
public sealed class T4PlaceUnitsPanel : TutorialPanel, IT4PlaceUnitsPanel;

public interface IT5AttackAgainPanel : ITutorialPanel;

/// <summary>Sends the player back to the war room.</summary>
public sealed class T5AttackAgainPanel : TutorialPanel, IT5AttackAgainPanel;

public interface IT5PistolUpgradePanel : ITutorialPanel;

/// <summary>Explains that an upgrade can be finished at once.</summary>
public sealed class T5PistolUpgradePanel : TutorialPanel, IT5PistolUpgradePanel;

public interface IT6FinalPanel : ITutorialPanel;

/// <summary>Ends the tutorial.</summary>
public sealed class T6FinalPanel : TutorialPanel, IT6FinalPanel;
