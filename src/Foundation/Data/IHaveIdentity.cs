namespace HelperSystems.Temporary;

/// <summary>Anything that has a string identifier.</summary>
public interface IHaveIdentity
{
    string Identifier { get; }
}

/// <summary>A data record that is found by a string id.</summary>
public interface IIdentifiableData : IHaveIdentity;
