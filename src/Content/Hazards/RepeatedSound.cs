namespace Grimhold.Content;

/// <summary>Plays a sound again and again while its object is shown. It fades with the distance to the hero.</summary>
public sealed class RepeatedSound : SceneComponent
{
    /// <summary>Metres at which nothing is heard any more.</summary>
    private const float Earshot = 14;

    [Authored] public string Key = "";

    /// <summary>From one time to the next.</summary>
    [Authored] public float Seconds = 1;

    /// <summary>It is heard at full volume wherever the hero is.</summary>
    [Authored] public bool IsEverywhere;

    private float _untilNext;

    protected override void OnEnabled() => _untilNext = 0;

    protected override void OnUpdate()
    {
        if ((_untilNext -= Time.Delta) > 0) return;

        _untilNext = Seconds;
        if (GameController.isOnLoading) return;

        var hero = PlayerController.instance.Transform.Position;
        var distance = IsEverywhere ? 0 : Vector3.Distance(Transform.Position, hero);
        if (distance < Earshot) Sound.Play(Key, 1 - distance / Earshot);
    }
}
