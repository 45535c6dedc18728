namespace HelperSystems.Temporary;

/// <summary>Anything that names itself by a text.</summary>
public interface IHaveIdentity
{
    string Identifier { get; }
}

/// <summary>A data record that is found by its text.</summary>
public interface IIdentifiableData : IHaveIdentity;
