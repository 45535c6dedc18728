/*
 * Wraps a marked property or method of a container object through reflection, so that the panel
 * can treat all of them alike. AllOf creates the wrappers, and Kind, derived from the member's
 * type and setter, decides which operations make sense. Typed text and steps both end in the Text
 * setter, where Parse checks, clamps and converts them before the property is written. Property,
 * Type and Text work for properties only, and Invoke for methods only.
 */
using System.ComponentModel;
using System.Reflection;

namespace Grimhold.Debug;

public enum OptionKind
{
    Action,
    Toggle,
    Number,
    Text,
    Choice,
    ReadOnly,
}

/// <summary>One member of an option container, as the panel sees it: every value is read and written as text.</summary>
public sealed class DebugOption
{
    private readonly object _container;
    private readonly MemberInfo _member;

    private DebugOption(object container, MemberInfo member, OptionAttribute mark)
    {
        (_container, _member, Category) = (container, member, mark.Category);
        Title = member.GetCustomAttribute<SROptions.DisplayNameAttribute>()?.Name ?? member.Name;
        Sort = member.GetCustomAttribute<SROptions.SortAttribute>()?.Priority ?? mark.Sort;
    }

    public string Title { get; }

    public string Category { get; }

    public int Sort { get; }

    /// <summary>
    /// The order of the cases matters: methods must be caught first, because Type casts the member
    /// to a property, and a missing or non-public setter outranks the type. What is left after
    /// bool, string and enum counts as a number.
    /// </summary>
    public OptionKind Kind => _member switch
    {
        not PropertyInfo => OptionKind.Action,
        PropertyInfo { SetMethod: not { IsPublic: true } } => OptionKind.ReadOnly,
        _ when Type == typeof(bool) => OptionKind.Toggle,
        _ when Type == typeof(string) => OptionKind.Text,
        _ => Type.IsEnum ? OptionKind.Choice : OptionKind.Number,
    };

    /// <summary>A text that does not fit the option's type changes nothing.</summary>
    public string Text
    {
        get => $"{Property.GetValue(_container)}";
        set
        {
            if (Parse(value) is { } parsed) Property.SetValue(_container, parsed);
        }
    }

    private PropertyInfo Property => (PropertyInfo)_member;

    private Type Type => Property.PropertyType;

    /// <summary>
    /// Sorted by the source line of the attribute, so members of a class spread over several files
    /// are interleaved by line number.
    /// </summary>
    public static IEnumerable<DebugOption> AllOf(object container) =>
        from member in container.GetType().GetMembers(BindingFlags.Public | BindingFlags.Instance)
        let mark = member.GetCustomAttribute<OptionAttribute>()
        where mark is not null
        orderby mark.Line
        select new DebugOption(container, member, mark);

    /// <summary>
    /// The method must take no arguments and return nothing, or the delegate cannot be created. An
    /// exception from it arrives unwrapped, unlike with MethodInfo.Invoke.
    /// </summary>
    public void Invoke() => ((MethodInfo)_member).CreateDelegate<Action>(_container)();

    /// <summary>Moves a number by its increment, or a choice to its neighbour.</summary>
    public void Step(int direction)
    {
        if (Kind == OptionKind.Choice)
        {
            var names = Enum.GetNames(Type);
            // Wraps at both ends: with 3 names, a step of -1 from index 0 gives (0 - 1 + 3) % 3 =
            // 2.
            Text = names[(Array.IndexOf(names, Text) + direction + names.Length) % names.Length];
            return;
        }

        var increment = _member.GetCustomAttribute<SROptions.IncrementAttribute>()?.Step ?? 1;
        Text = $"{double.Parse(Text) + direction * increment}";
    }

    private object? Parse(string text)
    {
        // Enum.Parse would also take numbers such as "7", so only exact names are let through.
        if (Kind == OptionKind.Choice) return Enum.GetNames(Type).Contains(text) ? Enum.Parse(Type, text) : null;
        if (Kind == OptionKind.Number)
        {
            if (!double.TryParse(text, out var number) || !double.IsFinite(number)) return null;
            if (_member.GetCustomAttribute<SROptions.NumberRangeAttribute>() is { } range)
                text = $"{Math.Clamp(number, range.Min, range.Max)}";
        }

        var converter = TypeDescriptor.GetConverter(Type);
        // Refuses what the type cannot hold: a uint at 0 stepped down becomes "-1", which is not
        // valid, so the value stays 0.
        return converter.IsValid(text) ? converter.ConvertFromInvariantString(text) : null;
    }
}
