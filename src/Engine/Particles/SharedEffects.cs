namespace Grimhold.Engine;

/// <summary>Plays effects that happen once. One copy of each serves a whole scene, so a hit makes no garbage.</summary>
public static class SharedEffects
{
    private static readonly Dictionary<string, Effect> Copies = [];
    private static Color _tint;

    /// <param name="key">The asset, a template with an <see cref="Effect"/> at its top.</param>
    /// <param name="forward">Where an effect with a direction points.</param>
    /// <param name="tint">Multiplies its colours.</param>
    public static void Play(
        string key, Vector3 position, Vector3 forward = default, float scale = 1, Color? tint = null)
    {
        if (!Copies.TryGetValue(key, out var effect) || effect.IsGone)
        {
            if (!Assets.TryGet<Effect>(key, out var template)) return;

            Copies[key] = effect = template.Copy();
        }

        _tint = tint ?? Color.White;
        Effect.ForTree(effect.Object, static part => part.Tint = _tint);
        effect.Transform.SetPose(position, Quaternion.LookAlong(forward));
        effect.Transform.LocalScale = new Vector3(scale);
        effect.Play();
    }

    internal static void Reset() => Copies.Clear();
}
