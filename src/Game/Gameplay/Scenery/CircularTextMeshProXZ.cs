using System.Globalization;

namespace Grimhold.Gameplay;

/// <summary>Stands the letters of a label on a level circle, facing outwards.</summary>
public sealed class CircularTextMeshProXZ : SceneComponent
{
    /// <summary>Gives text and style. It stays hidden, and is copied for each letter.</summary>
    [Authored] public Label Source = null!;

    /// <summary>In the units of its canvas.</summary>
    [Authored] public float Radius = 10;

    private readonly List<Label> _letters = [];
    private (string Text, float Radius) _laidOut;

    protected override void OnLateUpdate()
    {
        if (_laidOut == (Source.Text, Radius)) return;

        _laidOut = (Source.Text, Radius);
        Source.Enabled = false;
        foreach (var letter in _letters) letter.Object.Destroy();
        _letters.Clear();

        for (var characters = StringInfo.GetTextElementEnumerator(Source.Text); characters.MoveNext();)
        {
            var letter = Object.AddElement("Letter").Add(new Label { Style = Source.Style });
            letter.SetPlain(characters.GetTextElement());
            _letters.Add(letter);
        }

        var along = -_letters.Sum(letter => letter.PreferredSize.X) / 2;
        foreach (var letter in _letters)
        {
            Place(letter.Transform, along + letter.PreferredSize.X / 2);
            along += letter.PreferredSize.X;
        }
    }

    private void Place(Transform letter, float along)
    {
        var degrees = (along / (MathF.Tau * Radius) - 0.5f) * 360 + 90;
        var (z, x) = MathF.SinCos(degrees * Mathf.Deg2Rad);
        letter.LocalPosition = new Vector3(x, 0, z) * Radius;
        letter.LocalEuler = new Vector3(0, -degrees - 90, 0);
    }
}
