namespace Grimhold.Content;

/// <summary>Signing in, and the choice between two saved games.</summary>
public sealed class AccountsContent : IFeatureContent;
