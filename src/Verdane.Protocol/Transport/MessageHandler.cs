namespace Verdane.Protocol;

/// <summary>Reads the fields of one message, leaving the reader at the start of the next.</summary>
public delegate void MessageHandler(FromRelay message, ref WireReader reader);
