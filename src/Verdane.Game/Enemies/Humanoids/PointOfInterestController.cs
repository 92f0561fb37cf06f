namespace Verdane.Game.Enemies;

/// <summary>A place where one person at a time does something.</summary>
public sealed class PointOfInterestController : Component
{
    [Wired] internal IActionContainer action;
    [Wired] internal Transform directionWhilePerformingAction;
    internal bool isOnlyWanderPoint;
    internal float durationTime;

    public IActionContainer Action => action;

    /// <summary>What the performer faces.</summary>
    public Transform DirectionWhilePerformingAction => directionWhilePerformingAction;

    public float DurationTime => durationTime;

    public bool IsOccupied { get; set; }

    public bool IsAvaible() => !IsOccupied;
}
