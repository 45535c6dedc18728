namespace Meta.DaisyChain.Data;

/// <summary>When the chain of free gems begins again.</summary>
public sealed class DaisyChainDataContainer : DataContainer;
