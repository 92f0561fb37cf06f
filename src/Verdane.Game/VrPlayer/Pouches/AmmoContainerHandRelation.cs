namespace Verdane.Game.VrPlayer;

/// <summary>The hand whose weapon a pouch is for.</summary>
public enum AmmoContainerHandRelation
{
    Dominant = 0,
    Offhand = 1,
}
