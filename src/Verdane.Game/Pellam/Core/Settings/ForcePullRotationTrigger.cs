namespace Verdane.Game.Pellam;

/// <summary>What starts turning a pulled thing to the pose of the hand.</summary>
public enum ForcePullRotationTrigger
{
    DistanceToHand,
    TimeSinceStart,
    PercentTraveled,
}
