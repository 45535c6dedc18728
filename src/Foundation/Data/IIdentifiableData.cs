namespace Util.Helpers;

/// <summary>A data record that is found by an identifier of any type.</summary>
public interface IIdentifiableData<out TIdentifier> : IHaveIdentity where TIdentifier : notnull
{
    new TIdentifier Identifier { get; }

    string IHaveIdentity.Identifier => Identifier.ToString() ?? "";
}
