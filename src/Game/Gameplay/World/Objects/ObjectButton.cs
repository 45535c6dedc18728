namespace Grimhold.Gameplay;

/// <summary>A button in the floor that the player presses by standing on it.</summary>
public sealed class ObjectButton : SceneComponent
{
    /// <summary>Its save key within the world.</summary>
    [Authored] public string key = "";

    /// <summary>The part that moves.</summary>
    [Authored] public Transform buttonTransform = null!;

    /// <summary>Metres a second.</summary>
    [Authored] public float transitionSpeed = 1;

    /// <summary>From its rest to its pressed place, in metres along the world's axes.</summary>
    [Authored] public Vector3 pressedOffset;

    /// <summary>It rises again when the player leaves.</summary>
    [Authored] public bool reusable;

    [Authored] public readonly WiredEvent onPressed = new();

    private bool hasPlayer;
    private Vector3 startPos;
    private Vector3 pressedPos;

    public bool isPressed { get; private set; }

    /// <summary>False once it has been used up, which is saved.</summary>
    public bool isActive { get; private set; }

    /// <summary>Reads the save, also before the button has started.</summary>
    public bool IsUsedUp => !GameModeController.SaveData.IsButtonActive(this.WorldName, key);

    public void SetActive(bool value)
    {
        isActive = value;
        GameModeController.SaveData.SetButtonActive(this.WorldName, key, value);
        DataManager.Instance.SaveNextFrame(localOnly: true);
    }

    public void OnPlayerEnter() => hasPlayer = true;

    public void OnPlayerExit() => hasPlayer = false;

    protected override void OnDisabled() => hasPlayer = false;

    protected override void OnStarted()
    {
        startPos = buttonTransform.Position;
        pressedPos = startPos + pressedOffset;

        if (PlayerPrefsHelper.TryMigratePrefsBoolOut($"{key}{this.WorldName}_isActive", out var was)) SetActive(was);
        isActive = !IsUsedUp;
        isPressed = !isActive;
        if (isPressed && !reusable) buttonTransform.Position = pressedPos;
    }

    protected override void OnUpdate()
    {
        var goal = hasPlayer || isPressed ? pressedPos : startPos;
        buttonTransform.Position = buttonTransform.Position.MovedTowards(goal, transitionSpeed * Time.Delta);

        if (hasPlayer && !isPressed && Vector3.DistanceSquared(buttonTransform.Position, pressedPos) < 1e-10f)
        {
            isPressed = true;
            onPressed.Invoke();
            Haptics.Medium();
        }
        else if (reusable && !hasPlayer)
        {
            isPressed = false;
        }
    }
}
