namespace Verdane.Game.Pellam;

/// <summary>Marks the object whose children are the grab points of a thing.</summary>
public sealed class PLMGrabPoints : Component;
