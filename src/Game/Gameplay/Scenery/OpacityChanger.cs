namespace Grimhold.Gameplay;

/// <summary>Fades the renderer on its object out and in, endlessly.</summary>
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
