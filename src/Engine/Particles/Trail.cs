namespace Grimhold.Engine;

/// <summary>A ribbon that its object leaves behind, narrowing and fading towards its end.</summary>
public sealed class Trail : Renderer
{
    private const int MostPoints = 32;

    /// <summary>Seconds for which a place stays in the ribbon.</summary>
    [Authored] public float Seconds = 0.2f;

    /// <summary>Metres, at the object.</summary>
    [Authored] public float Width = 0.25f;

    [Authored] public Color Color = Color.White;

    /// <summary>Off, the ribbon grows no more and runs out.</summary>
    [Authored] public bool IsEmitting = true;

    private readonly (Vector3 Position, double Time)[] _points = new (Vector3, double)[MostPoints];

    /// <summary>Places in the ribbon.</summary>
    public int Count { get; private set; }

    public override Bounds LocalBounds => default;

    /// <summary>For an object that jumps: otherwise it draws a streak from where it was.</summary>
    public void Clear() => Count = 0;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    /// <summary>
    /// Keeps the newest point first. It moves with the object until it is old enough to be left behind.
    /// </summary>
    protected override void OnLateUpdate()
    {
        while (Count > 0 && Time.Now - _points[Count - 1].Time > Seconds) Count--;
        if (!IsEmitting || Time.Delta == 0) return;

        if (Count < 2 || _points[0].Time - _points[1].Time >= Seconds / (MostPoints - 2))
        {
            Count = Math.Min(Count + 1, MostPoints);
            Array.Copy(_points, 0, _points, 1, Count - 1);
        }

        _points[0] = (Transform.Position, Time.Now);
    }

    protected override bool IsInView(in View view)
    {
        var head = _points[0].Position;
        return Count > 1 && view.Sees(head, Vector3.Distance(head, _points[Count - 1].Position) + Width);
    }

    protected override void Draw(Frame frame)
    {
        var white = frame.Atlas.White;
        var place = new Vector2(white.X, white.Y);
        var (left, right) = Edge(0, frame.View, place);

        for (var i = 1; i < Count; i++)
        {
            var (nextLeft, nextRight) = Edge(i, frame.View, place);
            frame.WorldQuads.Add(left, nextLeft, nextRight, right);
            (left, right) = (nextLeft, nextRight);
        }
    }

    private (QuadVertex Left, QuadVertex Right) Edge(int index, in View view, Vector2 place)
    {
        var (position, time) = _points[index];
        var freshness = Mathf.Clamp01(1 - (float)(Time.Now - time) / Seconds);
        var along = _points[Math.Max(index - 1, 0)].Position - _points[Math.Min(index + 1, Count - 1)].Position;
        var across = Vector3.Cross(view.Forward, along).Normalized() * (Width * freshness / 2);
        PackedColor color = (Color * Tint).Faded(freshness);

        return (QuadVertex.At(position + across, place, color), QuadVertex.At(position - across, place, color));
    }
}
