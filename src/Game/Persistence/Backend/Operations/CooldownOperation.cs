namespace HelperSystems.FeatureServerOperations;

/// <summary>Runs an action at most once in so many seconds.</summary>
public sealed class CooldownOperation<T>(int operationCooldown, ITimeProvider timeProvider, Action<T> execute)
{
    private DateTime _operationLastTime = DateTime.MinValue;

    /// <summary>A last time that seems to lie in the future is over, as for <see cref="RetryOperation{T}"/>.</summary>
    public bool CanExecute
    {
        get
        {
            var passed = (timeProvider.UtcNow - _operationLastTime).TotalSeconds;
            return passed < 0 || passed >= operationCooldown;
        }
    }

    /// <summary>Returns whether the action has run.</summary>
    public bool Execute(T data)
    {
        if (!CanExecute) return false;

        _operationLastTime = timeProvider.UtcNow;
        execute(data);
        return true;
    }
}
