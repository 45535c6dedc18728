using System.Runtime.CompilerServices;

namespace Grimhold.Engine;

/// <summary>Resumes the awaiting code synchronously, inside the call that ends the tween.</summary>
public readonly struct TweenAwaiter(Tween tween) : INotifyCompletion
{
    public bool IsCompleted => !tween.IsRunning || tween.IsComplete;

    public bool GetResult() => tween.IsComplete;

    public void OnCompleted(Action continuation) => tween.WhenEnded(continuation);
}
