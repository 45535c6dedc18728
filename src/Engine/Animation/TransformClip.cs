namespace Grimhold.Engine;

/// <summary>
/// Moves, turns and scales the animator's object or objects below it, away from the pose they were built in.
/// Key times are ascending fractions of the clip's length, and values are eased between keys.
/// A path names children with slashes between them; the empty path is the animator's own object.
/// </summary>
public sealed class TransformClip(float length, bool loops = false) : Clip(length, loops)
{
    private readonly Dictionary<Channel, (float At, Vector3 Value)[]> _tracks = [];

    internal IEnumerable<Channel> Channels => _tracks.Keys;

    /// <summary>Adds to the local position.</summary>
    public TransformClip Move(string path, params (float At, Vector3 Offset)[] keys) =>
        Add(new Channel(path, ChannelKind.Position), keys);

    /// <summary>Adds to the local rotation, in degrees.</summary>
    public TransformClip Turn(string path, params (float At, Vector3 Angles)[] keys) =>
        Add(new Channel(path, ChannelKind.Rotation), keys);

    /// <summary>Multiplies the local scale.</summary>
    public TransformClip Scale(string path, params (float At, Vector3 Factors)[] keys) =>
        Add(new Channel(path, ChannelKind.Scale), keys);

    public TransformClip Scale(string path, params (float At, float Factor)[] keys) =>
        Scale(path, Array.ConvertAll(keys, key => (key.At, new Vector3(key.Factor))));

    /// <param name="below">The result when this clip leaves the channel alone.</param>
    internal Vector3 Sample(Channel channel, float time, Vector3 below)
    {
        if (!_tracks.TryGetValue(channel, out var keys)) return below;

        var place = PlaceAt(time);
        for (var next = 1; next < keys.Length; next++)
        {
            if (place >= keys[next].At) continue;

            var share = Mathf.InverseLerp(keys[next - 1].At, keys[next].At, place);
            return Vector3.Lerp(keys[next - 1].Value, keys[next].Value, share * share * (3 - 2 * share));
        }

        return keys[^1].Value;
    }

    private TransformClip Add(Channel channel, (float At, Vector3 Value)[] keys)
    {
        ArgumentOutOfRangeException.ThrowIfZero(keys.Length);
        _tracks.Add(channel, keys);
        return this;
    }
}

internal enum ChannelKind
{
    Position,
    Rotation,
    Scale,
}

/// <summary>One value of one object that clips can change.</summary>
internal readonly record struct Channel(string Path, ChannelKind Kind);
