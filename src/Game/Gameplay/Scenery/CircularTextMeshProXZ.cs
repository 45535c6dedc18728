using System.Globalization;

namespace Grimhold.Gameplay;

/// <summary>
/// Places the letters of a label on a horizontal circle, facing outwards. A canvas is flat, so each letter gets one of
/// its own, and this object must not be inside another.
/// </summary>
public sealed class CircularTextMeshProXZ : SceneComponent
{
    /// <summary>Gives text and style. It stays hidden, and is copied for each letter.</summary>
    [Authored] public Label Source = null!;

    /// <summary>In metres.</summary>
    [Authored] public float Radius = 10;

    private readonly List<Canvas> _letters = [];
    private (string Text, float Radius) _laidOut;

    protected override void OnLateUpdate()
    {
        if (_laidOut == (Source.Text, Radius)) return;

        _laidOut = (Source.Text, Radius);
        Source.Enabled = false;
        foreach (var letter in _letters) letter.Object.Destroy();
        _letters.Clear();

        for (var characters = StringInfo.GetTextElementEnumerator(Source.Text); characters.MoveNext();)
            _letters.Add(AddLetter(characters.GetTextElement()));

        var along = -_letters.Sum(WidthOf) / 2;
        foreach (var letter in _letters)
        {
            Place(letter.Transform, along + WidthOf(letter) / 2);
            along += WidthOf(letter);
        }
    }

    private static float WidthOf(Canvas letter) => letter.Rect.Width * letter.MetresPerUnit;

    private Canvas AddLetter(string character)
    {
        var canvas = Object.AddElement("Letter").Add(new Canvas { Mode = CanvasMode.Upright, TakesInput = false });
        var label = canvas.Object.Add(new Label { Style = Source.Style });
        label.SetPlain(character);
        canvas.Rect.Size = label.PreferredSize;
        return canvas;
    }

    private void Place(Transform letter, float along)
    {
        var degrees = (along / (MathF.Tau * Radius) - 0.5f) * 360 + 90;
        var (z, x) = MathF.SinCos(degrees * Mathf.Deg2Rad);
        letter.LocalPosition = new Vector3(x, 0, z) * Radius;
        letter.LocalEuler = new Vector3(0, -degrees - 90, 0);
    }
}
