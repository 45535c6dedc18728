namespace Grimhold.Engine;

/// <summary>
/// Something that is seen in the world. While it is enabled and in view it is asked to add itself to each frame;
/// without a window nobody asks, and it costs nothing.
/// </summary>
public abstract class Renderer : SceneComponent
{
    /// <summary>Metres beyond the picture's edge from which a shadow may still fall into it.</summary>
    private const float ShadowReach = 0.8f;

    /// <summary>Hides it without switching anything off.</summary>
    [Authored] public bool Visible = true;

    /// <summary>
    /// Of flat things that overlap, the higher order lies on top; within one order, the one shown later.
    /// </summary>
    [Authored] public int Order;

    /// <summary>Radius in metres of the soft shade on the floor below it; 0 for none.</summary>
    [Authored] public float ShadeRadius;

    [Authored] private Material? _material;
    private Material? _ownMaterial;

    /// <summary>Usually shared with others; null for the plain colours of its mesh or sprite.</summary>
    public Material? Material
    {
        get => _ownMaterial ?? _material;
        set => (_material, _ownMaterial) = (value, null);
    }

    /// <summary>A copy of the material, made at first use, that may be changed without harm to others.</summary>
    public Material OwnMaterial => _ownMaterial ??= _material?.Copy() ?? new Material();

    /// <summary>Values for this renderer alone, on top of those of its material.</summary>
    [Authored] public MaterialValues Values { get; private set; } = new();

    /// <summary>The box around all that it draws, in its object's own space.</summary>
    public abstract Bounds LocalBounds { get; }

    /// <summary>The same in the world.</summary>
    public virtual Bounds Bounds => LocalBounds.Transformed(Transform.Matrix);

    /// <summary>
    /// Its index in the list of enabled renderers, and a number that orders them by when they joined.
    /// </summary>
    internal (int Index, int Ticket) Listing { get; set; } = (-1, 0);

    /// <summary>The tint of material and values together, with their opacity.</summary>
    protected Color Tint
    {
        get
        {
            var own = Values.Tint.Faded(Values.Opacity);
            return Material is { } material ? own * material.Tint.Faded(material.Opacity) : own;
        }
    }

    protected Color Paint => Material is { } material ? Values.Paint * material.Paint : Values.Paint;

    /// <summary>Tint, opacity and the stronger flash of material and values, ready for the list of models.</summary>
    protected Coat Coat
    {
        get
        {
            var flashing = Material is { } material && material.Flash > Values.Flash ? material : Values;
            return new Coat(Tint, flashing.FlashColor.Faded(flashing.Flash));
        }
    }

    /// <summary>The box around the renderers of a tree that are on some layers; null when there are none.</summary>
    /// <param name="layers">One bit for each layer.</param>
    public static Bounds? BoundsOf(SceneObject tree, uint layers = uint.MaxValue, bool includeInactive = false)
    {
        Bounds? all = null;

        foreach (var renderer in tree.FindAllBelow<Renderer>(includeInactive))
        {
            if ((layers >> renderer.Object.Layer & 1) == 0) continue;

            all = all?.Encapsulating(renderer.Bounds) ?? renderer.Bounds;
        }

        return all;
    }

    /// <summary>An override of this or of <see cref="OnDisabled"/> must call the base method.</summary>
    protected override void OnEnabled() => Renderers.Add(this);

    protected override void OnDisabled() => Renderers.Remove(this);

    /// <summary>Adds models and quads to the frame. It runs for every picture, so it must not allocate.</summary>
    protected abstract void Draw(Frame frame);

    /// <summary>A renderer that draws far from its object, as particles do, overrides this.</summary>
    protected virtual bool IsInView(in View view) => view.Sees(Bounds.GrownBy(ShadowReach));

    internal bool ShowsIn(in View view) => Visible && HasStarted && !IsGone && IsInView(view);

    internal void AddTo(Frame frame) => Draw(frame);

    internal void AddShadeTo(Frame frame)
    {
        if (ShadeRadius > 0) Shade.Add(frame, Transform.Position, ShadeRadius * Transform.WorldScale.X, Tint.A);
    }
}
