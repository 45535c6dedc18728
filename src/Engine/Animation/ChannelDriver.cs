namespace Grimhold.Engine;

/// <summary>Blends the values of all layers for one channel and writes the result to the object.</summary>
internal sealed class ChannelDriver(Channel channel, Transform target)
{
    private readonly Vector3 _position = target.LocalPosition;
    private readonly Quaternion _rotation = target.LocalRotation;
    private readonly Vector3 _scale = target.LocalScale;
    private Vector3 _written = NeutralOf(channel);

    public void Apply(ReadOnlySpan<LayerPlayback> layers)
    {
        var value = NeutralOf(channel);
        foreach (ref readonly var layer in layers)
        {
            var mixed = Vector3.Lerp(Sample(layer.Previous, value), Sample(layer.Current, value), layer.Fade);
            value = Vector3.Lerp(value, mixed, layer.Weight);
        }

        // A clip at rest leaves the object to tweens and layout.
        if (value == _written) return;

        _written = value;
        if (channel.Kind == ChannelKind.Position) target.LocalPosition = _position + value;
        else if (channel.Kind == ChannelKind.Rotation) target.LocalRotation = _rotation * Quaternion.Euler(value);
        else target.LocalScale = _scale * value;
    }

    private static Vector3 NeutralOf(Channel channel) => channel.Kind == ChannelKind.Scale ? Vector3.One : default;

    private Vector3 Sample(in Playhead head, Vector3 below) =>
        head.State.Clip is TransformClip clip ? clip.Sample(channel, head.Time, below) : below;
}
