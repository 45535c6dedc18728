using System.Globalization;

namespace Grimhold.Engine.Typesetting;

/// <summary>Reads the tags of a text. One that it does not understand stays in the text, for all to see.</summary>
internal sealed class Markup
{
    private const float LargestSize = 500;

    private readonly Stack<float> _sizes = [];
    private readonly Stack<Color> _colors = [];
    private float _plainSize;
    private string? _link;

    /// <summary>What the tags read so far ask for.</summary>
    public Emphasis Emphasis => new(
        _sizes.TryPeek(out var size) ? size : _plainSize, _colors.TryPeek(out var color) ? color : null, _link);

    public void Begin(float size)
    {
        _sizes.Clear();
        _colors.Clear();
        (_plainSize, _link) = (size, null);
    }

    /// <summary>Takes a tag without its angle brackets, and returns whether it was one.</summary>
    /// <param name="pictures">What the numbers of sprite tags stand for.</param>
    /// <param name="picture">Set by a sprite tag. One whose picture is unknown shows nothing.</param>
    public bool TryRead(ReadOnlySpan<char> tag, List<Sprite> pictures, out Sprite? picture)
    {
        picture = null;
        var equals = tag.IndexOf('=');
        var value = equals < 0 ? default : tag[(equals + 1)..].Trim('"');

        switch (equals < 0 ? tag : tag[..equals])
        {
            case "size" when TryReadSize(value, out var size): _sizes.Push(size); break;
            case "color" when TryReadColor(value, out var color): _colors.Push(color); break;
            case "link": _link = value.ToString(); break;
            case "/size": _sizes.TryPop(out _); break;
            case "/color": _colors.TryPop(out _); break;
            case "/link": _link = null; break;
            case "sprite name": picture = TextSprites.Find(value); break;
            case "sprite" when int.TryParse(value, out var number):
                picture = number >= 0 && number < pictures.Count ? pictures[number] : null;
                break;
            default: return false;
        }

        return true;
    }

    /// <summary>A size is given in units, "40", or as a share of the label's, "80%".</summary>
    private bool TryReadSize(ReadOnlySpan<char> value, out float size)
    {
        var unit = value.EndsWith('%') ? _plainSize / 100 : 1;
        var isNumber = float.TryParse(value.TrimEnd('%'), CultureInfo.InvariantCulture, out size);

        size *= unit;
        return isNumber && size is > 0 and <= LargestSize;
    }

    private static bool TryReadColor(ReadOnlySpan<char> value, out Color color)
    {
        uint? named = value switch
        {
            "white" => 0xFFFFFF,
            "black" => 0x000000,
            "grey" => 0x9A9AA8,
            "red" => 0xFF4D4D,
            "orange" => 0xFF9A2E,
            "yellow" => 0xFFD93B,
            "green" => 0x5CE04A,
            "cyan" => 0x3FE3F5,
            "blue" => 0x4A9BFF,
            "purple" => 0xB568FF,
            _ => null,
        };

        color = named ?? 0;
        return named is not null || Color.TryParse(value, out color);
    }
}
