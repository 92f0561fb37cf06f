namespace Verdane.Game.World;

/// <summary>The post at which a traveller chooses where to go. In a fight, whatever else is at hand comes first.</summary>
public sealed class TravelPost : PointerTarget
{
    public override bool IsOfUse => !CloseQuarters.IsThreatened;
}
