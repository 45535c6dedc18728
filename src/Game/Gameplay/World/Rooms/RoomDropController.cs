namespace Grimhold.Gameplay;

/// <summary>Builds a room up part by part: the first rise from below, the others fall and wobble.</summary>
public sealed class RoomDropController : SceneService<RoomDropController>
{
    /// <summary>Only one landing in this many makes a sound, or they would blur into one noise.</summary>
    private const int PartsPerThud = 5;

    /// <summary>How far below or above its place a part starts, in metres.</summary>
    [Authored] public float dropStartHeight = 4;

    /// <summary>Seconds that a part rises or falls.</summary>
    [Authored] public float dropTime = 0.2f;

    /// <summary>Seconds from one part's start to the next one's. Above 0.</summary>
    [Authored] public float dropItemsAddDelay = 0.022f;

    /// <summary>The share of its depth by which a landed part stretches where the curve is 1.</summary>
    [Authored] public float scalePower = 0.45f;

    /// <summary>Seconds that it stretches.</summary>
    [Authored] public float scaleTime = 0.22f;

    /// <summary>The stretch over that time. It ends at 0 to leave the part as it was.</summary>
    [Authored] public Curve scaleCurve = Curve.Smooth((0, 0), (0.3f, 1), (0.7f, -0.3f), (1, 0));

    private int _roomsUnderWay;

    public bool IsBuilding => _roomsUnderWay > 0;

    public void DropRoom(List<Transform> parts, Room room, Action? onFinishDrop) =>
        Run(DropRoutine(parts, room, onFinishDrop));

    public IEnumerator<Wait> DropRoutine(List<Transform> parts, Room room, Action? onFinishDrop)
    {
        var drops = new Drop[parts.Count];
        for (var i = 0; i < drops.Length; i++)
        {
            drops[i] = new Drop(parts[i], i < room.bottomDropsCount ? -dropStartHeight : dropStartHeight);
            parts[i].Object.SetActive(false);
        }

        _roomsUnderWay++;
        var (timer, finished) = (0f, 0);
        while (finished < drops.Length)
        {
            timer += Time.Delta;
            var begun = Math.Min((int)(timer / dropItemsAddDelay), drops.Length);
            for (var i = finished; i < begun; i++)
            {
                if (drops[i].DropTime < dropTime && Move(drops[i])) Land(drops[i], i, drops.Length);
                if (drops[i].DropTime >= dropTime && Stretch(drops[i])) finished++;
            }

            yield return Wait.NextFrame();
        }

        _roomsUnderWay--;
        onFinishDrop?.Invoke();
    }

    private static void Land(Drop drop, int index, int count)
    {
        if (drop.Falls) SharedEffects.Play(EffectKeys.BuildUpDust, drop.Part.Position.Flat(), scale: 0.5f);
        if (index % PartsPerThud == 0) Sound.Play(SoundKeys.BuildUp, volume: 0.7f, pitch: 0.85f + 0.6f * index / count);
    }

    /// <returns>Whether it has arrived.</returns>
    private bool Move(Drop drop)
    {
        drop.DropTime += Time.Delta;
        drop.Part.Object.SetActive(true);
        var height = drop.Height + drop.Offset * (1 - Mathf.Clamp01(drop.DropTime / dropTime));
        drop.Part.Position = drop.Part.Position with { Y = height };
        if (drop.DropTime < dropTime) return false;

        drop.StretchTime += drop.DropTime - dropTime;
        return true;
    }

    /// <returns>Whether it has come to rest.</returns>
    private bool Stretch(Drop drop)
    {
        drop.StretchTime += Time.Delta;
        var stretch = scalePower * scaleCurve.Evaluate(drop.StretchTime / scaleTime) + 1;
        if (drop.Falls) drop.Part.LocalScale = drop.Part.LocalScale with { Z = drop.Depth * stretch };
        return drop.StretchTime >= scaleTime;
    }

    private sealed class Drop(Transform part, float offset)
    {
        public readonly Transform Part = part;
        public readonly float Offset = offset;
        public readonly float Height = part.Position.Y;
        public readonly float Depth = part.LocalScale.Z;
        public float DropTime;
        public float StretchTime;

        public bool Falls => Offset > 0;
    }
}
