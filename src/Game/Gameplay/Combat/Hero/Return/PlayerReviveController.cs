namespace Grimhold.Gameplay;

/// <summary>Revives the hero where he fell, and holds the bubble in which enemies leave him alone.</summary>
public sealed class PlayerReviveController : SceneService<PlayerReviveController>
{
    private const float RevivePause = 0.5f;

    [Authored] public SceneObject reviveShieldObj = null!;

    /// <summary>Seconds that the bubble lasts.</summary>
    [Authored] public float reviveShieldEffectTime;

    private readonly HashSet<object> _bubbleOwners = [];
    private Delay _shieldEnd;

    /// <summary>While set, enemies neither choose him nor rage at his hits. What reaches him still hurts.</summary>
    public bool isOnReviveShieldEffect { get; private set; }

    public void Revive(Action? onRevive) => After(RevivePause, () =>
    {
        PlayerRespawner.BringToLife();
        SetShield(true);
        _shieldEnd.Cancel();
        _shieldEnd = After(reviveShieldEffectTime, this, static self => self.SetShield(false));
        onRevive?.Invoke();
    });

    /// <summary>Makes the hero invulnerable, and shows the bubble meanwhile.</summary>
    public void Shelter(bool isOn, object owner)
    {
        PlayerHealth.instance.ToggleReviveLoot(isOn, owner);
        ShowBubble(isOn, owner);
    }

    /// <summary>The bubble stays for as long as any owner wants it.</summary>
    public void ShowBubble(bool isShown, object owner)
    {
        if (isShown) _bubbleOwners.Add(owner);
        else _bubbleOwners.Remove(owner);
        reviveShieldObj.SetActive(_bubbleOwners.Count > 0);
    }

    private void SetShield(bool isUp)
    {
        isOnReviveShieldEffect = isUp;
        ShowBubble(isUp, this);
    }
}
