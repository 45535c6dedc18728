namespace Grimhold.Foundation;

/// <summary>The corners of a box. Top is +y, right is +x, front is +z.</summary>
public enum CornerType : byte
{
    TopRightFront, TopRightBack, TopLeftBack, TopLeftFront,
    BottomRightFront, BottomRightBack, BottomLeftBack, BottomLeftFront,
}

/// <summary>A box on an object. Its corners stay where they were when it was made; its centre follows.</summary>
public readonly struct BoundData
{
    private static readonly Vector3[] Directions =
    [
        new(1, 1, 1), new(1, 1, -1), new(-1, 1, -1), new(-1, 1, 1),
        new(1, -1, 1), new(1, -1, -1), new(-1, -1, -1), new(-1, -1, 1),
    ];

    private readonly Transform _transform;
    private readonly Vector3 _localCenter;
    private readonly Vector3[] _cornerDictionary;

    public BoundData(Transform transform, Vector3 localCenter, Vector3 localExtents)
    {
        _transform = transform;
        _localCenter = localCenter;
        _cornerDictionary = Array.ConvertAll(Directions, way => transform.ToWorld(localCenter + way * localExtents));
    }

    /// <summary>In world space, in the order of <see cref="CornerType"/>.</summary>
    public IReadOnlyList<Vector3> Corners => _cornerDictionary;

    public Vector3 Center => _transform.ToWorld(_localCenter);

    /// <summary>The diagonal in world space, so it turns with the object and may have negative components.</summary>
    public Vector3 Size => GetCorner(CornerType.TopRightFront) - GetCorner(CornerType.BottomLeftBack);

    public Vector3 Extents => Size / 2;

    public Vector3 GetCorner(CornerType cornerType) => _cornerDictionary[(int)cornerType];

    /// <summary>Writes the corner's neighbours along z, x and y; nothing into a buffer that is too short.</summary>
    public void GetOpposingCorners(CornerType cornerType, Span<Vector3> cornerBuffer)
    {
        if (cornerBuffer.Length < 3) return;
        if (cornerType > CornerType.BottomLeftFront) throw new ArgumentOutOfRangeException(nameof(cornerType));

        // The corners are numbered round the top and then round the bottom, so each neighbour's index is found by
        // flipping bits.
        var corner = (int)cornerType;
        cornerBuffer[0] = _cornerDictionary[corner ^ 0b001];
        cornerBuffer[1] = _cornerDictionary[corner ^ 0b011];
        cornerBuffer[2] = _cornerDictionary[corner ^ 0b100];
    }

    /// <summary>Passes each of the twelve edges to a debug view.</summary>
    public void DrawGizmoBox(Action<Vector3, Vector3> drawLine)
    {
        for (var top = 0; top < 4; top++)
        {
            var next = (top + 1) % 4;
            drawLine(_cornerDictionary[top], _cornerDictionary[next]);
            drawLine(_cornerDictionary[top + 4], _cornerDictionary[next + 4]);
            drawLine(_cornerDictionary[top], _cornerDictionary[top + 4]);
        }
    }
}
