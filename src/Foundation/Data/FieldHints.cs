namespace Grimhold.Foundation;

/// <summary>Tells a tool how to show a field of design data. The running game ignores every hint.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class FieldHintAttribute : Attribute;

/// <summary>Shows the field under another name.</summary>
public class CustomLabelAttribute(string name) : FieldHintAttribute
{
    public string Name => name;
}

/// <summary>Shows the field under another name, with its value and perhaps a line below.</summary>
public sealed class CustomLabelAndValueAttribute(string name, bool separator = false) : CustomLabelAttribute(name)
{
    public bool Separator => separator;
}

/// <summary>Puts an explanation beside the field.</summary>
public sealed class ExplanationTextAttribute(string text) : FieldHintAttribute
{
    public string Text => text;
}

/// <summary>Puts a small heading above the field.</summary>
public class SubHeaderAttribute(string header) : FieldHintAttribute
{
    public readonly string header = header;
}

/// <summary>Puts a heading of two lines above the field.</summary>
public sealed class LargeHeaderAttribute(string subHeader, string header) : SubHeaderAttribute(header)
{
    public readonly string subHeader = subHeader;
}

/// <summary>Puts a line above the field.</summary>
public sealed class SeparatorAttribute : FieldHintAttribute;

/// <summary>Puts a warning beside the field.</summary>
public sealed class WarningMessageAttribute(string message) : FieldHintAttribute
{
    public readonly string message = message;
}

/// <summary>Leaves a gap above the field.</summary>
public class SpacerAttribute(float size) : FieldHintAttribute
{
    public float Size => size;
}

/// <summary>Leaves the usual gap above the field.</summary>
public sealed class MediumSpacerAttribute() : SpacerAttribute(SIZE)
{
    public const float SIZE = 20;
}

/// <summary>Shows the field without letting it be changed.</summary>
public sealed class ReadOnlyAttribute : FieldHintAttribute;
