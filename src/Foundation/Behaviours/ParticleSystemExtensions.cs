namespace Util.Extensions;

/// <summary>Switches an effect's emission, and gives access to its modules.</summary>
public static class ParticleSystemExtensions
{
    /// <summary>Turns the emission of new particles on or off; existing particles live on.</summary>
    public static void SetEmission(this Effect effect, bool isOn) => effect.EmissionEnabled = isOn;

    public static void SetEmission(this IEnumerable<Effect> effects, bool isOn)
    {
        foreach (var effect in effects) effect.SetEmission(isOn);
    }

    /// <summary>The effect's <see cref="Emission"/> or <see cref="Attractor"/>; null for any other type.</summary>
    public static T? GetModule<T>(this Effect effect) where T : class => effect.Emission as T ?? effect.Attractor as T;

    public static List<T> GetModules<T>(this IEnumerable<Effect> effects) where T : class =>
        [.. effects.Select(GetModule<T>).OfType<T>()];
}
