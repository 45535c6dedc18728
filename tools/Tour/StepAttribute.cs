namespace Grimhold.Tour;

/// <summary>
/// Marks a public static method that takes a <see cref="Tourist"/> as a step of the tour. It runs once for each of its
/// profiles, each time from an empty save; without any, for the shipped one.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class StepAttribute(params Profile[] profiles) : Attribute
{
    public Profile[] Profiles => profiles.Length > 0 ? profiles : [Profile.Shipped];
}
