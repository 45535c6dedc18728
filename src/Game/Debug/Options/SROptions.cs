using System.ComponentModel;

namespace Grimhold.Debug;

public delegate void SROptionsPropertyChanged(object sender, string propertyName);

/// <summary>
/// The options of the debug panel. Each feature adds its own in a file <c>SROptions.Feature.cs</c>, marked with
/// <see cref="OptionAttribute"/>. An option whose service is absent does nothing.
/// </summary>
public sealed partial class SROptions : INotifyPropertyChanged
{
    private const int LootMultiplierValue = 100;

    private static bool _lootMultiplierEnabled;

    private PropertyChangedEventHandler? _standardListeners;

    static SROptions() => Statics.OnNewRun(() => (Current, _lootMultiplierEnabled) = (null!, false));

    public event SROptionsPropertyChanged? PropertyChanged;

    event PropertyChangedEventHandler? INotifyPropertyChanged.PropertyChanged
    {
        add => _standardListeners += value;
        remove => _standardListeners -= value;
    }

    /// <summary>One for the whole program, from its first scene on.</summary>
    public static SROptions Current { get; private set; } = null!;

    /// <summary>The factor on the loot of enemies.</summary>
    public static int LootMultiplier => _lootMultiplierEnabled ? LootMultiplierValue : 1;

    /// <summary>The panel can be opened on the loading screen already.</summary>
    private static bool IsLoaded => DataManager.Instance is { InitFinished: true };

    public static void OnStartup() => OptionRegistry.AddContainer(Current = new SROptions());

    public void OnPropertyChanged(string name)
    {
        PropertyChanged?.Invoke(this, name);
        _standardListeners?.Invoke(this, new PropertyChangedEventArgs(name));
    }

    /// <summary>A service of the project, if it is bound and the saved game has been loaded.</summary>
    private static T? Service<T>() where T : class =>
        IsLoaded && SceneContextHelper.TryResolveUsingDi(SceneContextType.Project, out T? service) ? service : null;

    private static T? Saved<T>() where T : DataContainer => IsLoaded ? DataManager.Instance.Get<T>() : null;

    /// <summary>Shown in place of the member's name.</summary>
    [AttributeUsage(AttributeTargets.Property | AttributeTargets.Method)]
    public sealed class DisplayNameAttribute(string name) : Attribute
    {
        public string Name => name;
    }

    /// <summary>By how much the buttons beside a number change it.</summary>
    [AttributeUsage(AttributeTargets.Property)]
    public sealed class IncrementAttribute(double step) : Attribute
    {
        public double Step => step;
    }

    [AttributeUsage(AttributeTargets.Property)]
    public sealed class NumberRangeAttribute(double min, double max) : Attribute
    {
        public double Min => min;

        public double Max => max;
    }

    [AttributeUsage(AttributeTargets.Property | AttributeTargets.Method)]
    public sealed class SortAttribute(int priority) : Attribute
    {
        public int Priority => priority;
    }
}
