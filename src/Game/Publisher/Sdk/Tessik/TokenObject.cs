namespace Zentar.Tessik.Internal;

/// <summary>An object of the token: keys stay in order, absent values are left out, flags are 0 or 1.</summary>
internal sealed class TokenObject : Dictionary<string, object>
{
    public new void Add(string key, object? value)
    {
        if (value is not null) base.Add(key, value is bool flag ? Convert.ToInt32(flag) : value);
    }
}
