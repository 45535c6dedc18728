namespace Grimhold.Engine;

/// <summary>
/// A colour as the GPU reads it: four bytes with premultiplied alpha. One blend state then serves all colours, and a
/// colour with an alpha of 0 is additive.
/// </summary>
public readonly record struct PackedColor
{
    private readonly uint _bytes;

    private PackedColor(uint bytes) => _bytes = bytes;

    public byte Opacity => (byte)(_bytes >> 24);

    /// <summary>Red, green and blue, from 0 to 1.</summary>
    public Vector3 Channels => new Vector3((byte)_bytes, (byte)(_bytes >> 8), (byte)(_bytes >> 16)) / byte.MaxValue;

    public static implicit operator PackedColor(Color color)
    {
        var channels = Vector4.Clamp(color.ToVector(), Vector4.Zero, Vector4.One);
        var bytes = (channels with { W = 1 }) * (channels.W * byte.MaxValue) + new Vector4(0.5f);
        return new((uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24);
    }

    /// <summary>The same colour as light that is added to whatever lies behind it.</summary>
    public PackedColor AsLight() => new(_bytes & 0x00FFFFFF);
}
