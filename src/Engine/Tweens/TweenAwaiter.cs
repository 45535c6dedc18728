using System.Runtime.CompilerServices;

namespace Grimhold.Engine;

/// <summary>Goes on inside the call that ends a tween.</summary>
public readonly struct TweenAwaiter(Tween tween) : INotifyCompletion
{
    public bool IsCompleted => !tween.IsRunning || tween.IsComplete;

    public bool GetResult() => tween.IsComplete;

    public void OnCompleted(Action continuation) => tween.WhenEnded(continuation);
}
