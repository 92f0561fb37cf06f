namespace Verdane.Game.Pellam;

/// <summary>What a hand squeezes to take a thing.</summary>
public enum PLMGrabControls
{
    GripOrTrigger,
    GripOnly,
    TriggerOnly,
}
