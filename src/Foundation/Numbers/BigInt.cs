using System.Globalization;
using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Grimhold.Foundation;

/// <summary>Holds an amount of any size: as text in design data, as a plain number under "val" in JSON.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BigInt
{
    /// <summary>The amount in decimal digits. It is read once; anything but a whole number counts as 0.</summary>
    public string? str;

    private bool _init;

    [JsonProperty("val")]
    private BigInteger _value;

    public BigInt()
    {
    }

    public BigInt(BigInteger value) => _value = value;

    public BigInteger Value
    {
        get
        {
            if (_init) return _value;

            if (!string.IsNullOrWhiteSpace(str))
                BigInteger.TryParse(str, NumberStyles.Integer, CultureInfo.InvariantCulture, out _value);
            _init = true;
            return _value;
        }
        set
        {
            _value = value;
            _init = true;
        }
    }

    public override string ToString() => Value.ToString(CultureInfo.InvariantCulture);

    public string ToShortString() => StringFormats.FormatBigInt(Value);

    // A holder whose text nobody has read yet would otherwise be written as 0.
    [OnSerializing]
    private void ReadText(StreamingContext context) => _ = Value;
}
