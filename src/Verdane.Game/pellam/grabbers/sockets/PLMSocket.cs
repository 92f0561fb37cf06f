namespace Verdane.Game.Pellam;

/// <summary>Holds one thing in a set pose.</summary>
public class PLMSocket : PLMGrabberBase;
