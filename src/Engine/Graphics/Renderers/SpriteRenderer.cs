namespace Grimhold.Engine;

/// <summary>How a sprite in the world appears as its fill grows.</summary>
public enum SpriteFill
{
    /// <summary>From its lower edge, which on the ground is the near one.</summary>
    Upwards,

    Rightwards,

    /// <summary>Clockwise from the top, as on a clock.</summary>
    Round,

    /// <summary>To both sides of the top alike, as a fan opens.</summary>
    Fan,

    /// <summary>The whole picture, growing from its middle.</summary>
    Outwards,
}

/// <summary>A flat picture in the world, centred on its object. It is unlit.</summary>
public abstract class SpriteRenderer : Renderer
{
    [Authored] public Sprite? Sprite;

    /// <summary>Width and height in metres.</summary>
    [Authored] public Vector2 Size = Vector2.One;

    [Authored] public Color Color = Color.White;

    /// <summary>The share that is shown, from 0 to 1.</summary>
    [Authored] public float Fill = 1;

    [Authored] public SpriteFill FillKind;

    /// <summary>Draws with additive blending, which is hard to see on pale floors.</summary>
    [Authored] public bool Glows;

    /// <summary>The two directions lead from the centre to the edges.</summary>
    protected void Add(Frame frame, QuadList quads, Vector3 centre, Vector3 toRight, Vector3 toTop)
    {
        var fill = Mathf.Clamp01(Fill);
        if (Sprite is null || fill == 0) return;

        var pixels = 2 * toRight.Length() * frame.View.PixelsPerMetre(centre);
        var source = Sprite == Sprite.White ? frame.Atlas.White : frame.Atlas.GetAbout(Sprite, pixels).Area;
        PackedColor color = Color * Tint;
        if (Glows) color = color.AsLight();

        switch (FillKind)
        {
            case SpriteFill.Round or SpriteFill.Fan when fill < 1:
                var start = FillKind == SpriteFill.Fan ? -fill / 2 : 0;
                quads.AddSector(centre, toRight, toTop, source, color, start, start + fill);
                return;
            case SpriteFill.Upwards:
                source = source with { Y = source.Y + source.Height * (1 - fill), Height = source.Height * fill };
                (centre, toTop) = (centre - toTop * (1 - fill), toTop * fill);
                break;
            case SpriteFill.Rightwards:
                source = source with { Width = source.Width * fill };
                (centre, toRight) = (centre - toRight * (1 - fill), toRight * fill);
                break;
            case SpriteFill.Outwards:
                (toRight, toTop) = (toRight * fill, toTop * fill);
                break;
        }

        quads.Add(centre, toRight, toTop, source, color, color);
    }
}
