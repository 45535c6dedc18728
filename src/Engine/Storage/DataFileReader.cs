using Newtonsoft.Json;

namespace Grimhold.Engine;

/// <summary>Refuses the values that would pass every type check of a table and break the game much later.</summary>
internal sealed class DataFileReader(string text) : JsonTextReader(new StringReader(text))
{
    public override bool Read() => Checked(base.Read());

    public override string? ReadAsString() => Checked(base.ReadAsString());

    public override int? ReadAsInt32() => Checked(base.ReadAsInt32());

    public override double? ReadAsDouble() => Checked(base.ReadAsDouble());

    public override bool? ReadAsBoolean() => Checked(base.ReadAsBoolean());

    private T Checked<T>(T result) => (TokenType, Value) switch
    {
        (JsonToken.Null or JsonToken.Undefined, _) => throw new JsonException("Expected a value but found null."),
        (_, double number) when !double.IsFinite(number) => throw new JsonException("Expected a finite number."),
        _ => result,
    };
}
