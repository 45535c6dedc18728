namespace Grimhold.Ui;

/// <summary>Padlocks burst out with their count and fly into a widget, whose lock then wobbles.</summary>
public sealed class GetPadlockAnimation : SceneComponent
{
    /// <summary>Where the padlocks appear.</summary>
    [Authored] public Rect parentTransform = null!;

    [Authored] public Padlock_Particle_Controller _padLockObject = null!;
    [Authored] public Attractor _psAttractor = null!;

    /// <summary>Where they fly.</summary>
    [Authored] public Rect _psAttractorParent = null!;

    /// <summary>Seconds of game time until the copies of both templates are destroyed.</summary>
    [Authored] public float _destroyDelay = 5;

    [Authored] public Transform _widgetLock = null!;
    [Authored] public Effect? _widgetVfx;

    /// <summary>Seconds of game time until the widget's lock wobbles.</summary>
    [Authored] public float playDelay = 3;

    [Authored] public float duration = 0.8f;
    [Authored] public float strenght = 0.2f;
    [Authored] public int vibrato = 5;
    [Authored] public float elasticity = 0.3f;

    public void PlayAnimation(int amount = 1)
    {
        var padlock = _padLockObject.Copy(parentTransform.Object, active: false);
        padlock._PadlocksText?.Text = amount.ToString();
        padlock.Object.DestroyAfter(_destroyDelay);
        if (padlock.LockVfx?.Get<Effect>() is not { } locks)
        {
            Log.Error("No particle effect was found on the instantiated particle object.", this);
            return;
        }

        var single = locks.Emission with { Burst = amount };
        locks.Emission = amount > 1
            ? single with { Size = (single.Size.Min / 2, single.Size.Max / 2), Speed = (600, 1200) }
            : single;

        var attractor = _psAttractor.Copy(_psAttractorParent.Object, active: true);
        attractor.Pull(locks);
        attractor.Object.DestroyAfter(_destroyDelay);
        padlock.Object.SetActive(true);
        After(playDelay, PlayLockShake);
    }

    public void PlayLockShake()
    {
        _widgetVfx?.Play();
        _widgetLock.PunchAnew(strenght, duration, vibrato, elasticity);
    }
}

/// <summary>The effects of a padlock, for its own animation to call.</summary>
public sealed class Padlock_Particle_Controller : SceneComponent
{
    /// <summary>A template.</summary>
    [Authored] public SceneObject? AppearVfx;

    /// <summary>A template.</summary>
    [Authored] public SceneObject? OpenVfx;

    /// <summary>A child, whose effect throws the padlocks.</summary>
    [Authored] public SceneObject? LockVfx;

    [Authored] public Label? _PadlocksText;

    /// <summary>The parent of the copies.</summary>
    [Authored] public Rect? parentTransform;

    [Authored] public float destroyDelay = 5;

    public void PlayAppearVfx() => PlayCopy(AppearVfx);

    public void PlayOpenVfx() => PlayCopy(OpenVfx);

    public void PlayLockVfx() => LockVfx?.Get<Effect>()?.Play();

    private void PlayCopy(SceneObject? template)
    {
        if (template is null || parentTransform is null) return;

        var copy = template.Copy(parentTransform.Object, active: true);
        copy.Get<Effect>()?.Play();
        copy.DestroyAfter(destroyDelay);
    }
}
