namespace Verdane.Game.Pellam;

/// <summary>Marks a thing that physics alone moves.</summary>
public class PLMPhysicsGrabbable : PLMGrabbable;
