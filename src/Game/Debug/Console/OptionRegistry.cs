/*
 * Holds the containers in the order they were added and reflects over them anew whenever
 * Categories is enumerated. Adding the same object twice lists its options twice.
 */
namespace Grimhold.Debug;

/// <summary>The objects whose members the debug panel offers.</summary>
public static class OptionRegistry
{
    private static readonly List<object> Containers = [];

    static OptionRegistry() => Statics.OnNewRun(Containers.Clear);

    public static IEnumerable<IGrouping<string, DebugOption>> Categories => Containers.SelectMany(DebugOption.AllOf)
        .GroupBy(option => option.Category)
        .OrderBy(category => category.Min(option => option.Sort)).ThenBy(category => category.Key);

    public static void AddContainer(object container) => Containers.Add(container);
}
