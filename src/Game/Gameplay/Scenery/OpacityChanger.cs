namespace Grimhold.Gameplay;

/// <summary>Lets the renderer beside it fade and return for ever.</summary>
public sealed class OpacityChanger : SceneComponent
{
    /// <summary>Seconds from full to the least opacity.</summary>
    [Authored] public float cycleLength = 2;

    [Authored] public float minOpacity;

    protected override void OnStarted()
    {
        if (Get<Renderer>() is not { } renderer)
        {
            Log.Error("no renderer", this);
            return;
        }

        renderer.TweenOpacity(minOpacity, cycleLength).SetEase(Ease.InOutSine).Loop(mode: LoopMode.ToAndFro);
    }
}
