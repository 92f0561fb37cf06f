namespace Verdane.Protocol;

/// <summary>The other side sent something that the protocol does not allow.</summary>
public sealed class WireException(string message) : Exception(message);
