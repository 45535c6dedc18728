namespace Grimhold.Desktop;

/// <summary>Ends the program with one sentence that its user can act on, in place of a stack trace.</summary>
internal sealed class CannotGoOnException(string sentence) : Exception(sentence);
