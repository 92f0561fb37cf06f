namespace Verdane.Game.Pellam;

/// <summary>The charging handle of a rifle, which a shot does not move.</summary>
public class PLMChargingHandle : PLMCockingHandle
{
    public PLMChargingHandle() => Type = PLMCockingHandleType.NonReciprocating;
}
