namespace Grimhold.Base;

public interface IBaseAttackScreen : IScreen
{
    UpgradePlayerUI UpgradesRect { get; }

    /// <summary>The tab of the raider's upgrades.</summary>
    Rect UpgradesButtonRect { get; }

    void ShowPlayer();

    void ShowAttack();
}

public sealed class BaseAttackScreenProperties : ScreenPropertiesBase
{
    public BaseAttackScreen.State State;
}

/// <summary>Where raids are planned: the opponents, the attacks to avenge, and the raider's upgrades.</summary>
public sealed class BaseAttackScreen : UIScreen<BaseAttackScreenProperties>, IBaseAttackScreen
{
    [Authored] public BaseUpgradeTopPanel _topPanel = null!;
    [Authored] public Label _ratingLabel = null!;
    [Authored] public BaseAttackUI _attack = null!;
    [Authored] public BaseDefenceUI _defence = null!;
    [Authored] public UpgradePlayerUI _player = null!;

    /// <summary>The tabs. The chosen one is the one that cannot be pressed.</summary>
    [Authored] public Button _attackButton = null!, _defenceButton = null!, _playerButton = null!;

    private bool _isInited;

    public enum State
    {
        Attack = 0,
        Defence = 1,
        Player = 2,
    }

    public override ScreenType ScreenType => ScreenType.Popup;

    public UpgradePlayerUI UpgradesRect => _player;

    public Rect UpgradesButtonRect => _playerButton.Rect;

    public void ShowAttack() => ShowState(State.Attack);

    public void ShowDefence() => ShowState(State.Defence);

    public void ShowPlayer() => ShowState(State.Player);

    public void ShowState(State state)
    {
        _attackButton.Interactable = state != State.Attack;
        _defenceButton.Interactable = state != State.Defence;
        _playerButton.Interactable = state != State.Player;

        if (state == State.Attack) _attack.Show();
        else _attack.Object.SetActive(false);

        if (state == State.Defence) _defence.Show();
        else _defence.Object.SetActive(false);

        if (state == State.Player) _player.Show();
        else _player.Object.SetActive(false);
    }

    protected override void OnCreated()
    {
        _attackButton.OnClick.Add(ShowAttack);
        _defenceButton.OnClick.Add(ShowDefence);
        _playerButton.OnClick.Add(ShowPlayer);
    }

    protected override void OnOpening()
    {
        TimeManager.Pause(this);
        _ratingLabel.Text = BaseInfoUI.PowerText(BaseDefence.Save.BaseLevel.CurrentValue);
        if (!_isInited)
        {
            _player.Init();
            _topPanel.Init(BaseDefence.PlayerUpgradesQueue);
            _isInited = true;
        }

        ShowState(Properties?.State ?? State.Attack);
    }

    protected override void OnClosing()
    {
        TimeManager.Unpause(this);

        // The UI frame would reuse the properties for the next opening that passes none.
        Properties = null!;
    }
}

/// <summary>Hides what would lead a newcomer away from his first raid.</summary>
public sealed class BaseAttackScreenTutorialModifier : SceneComponent
{
    [Authored] public List<SceneObject> _disableObjects = [];

    // The screen outlives the tutorial, so the hidden objects have to be shown again too.
    protected override void OnEnabled()
    {
        foreach (var hidden in _disableObjects) hidden.SetActive(BaseTutorialSave.IsInGameTutorialComplete());
    }
}
