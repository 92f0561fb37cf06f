namespace Verdane.Game.World;

/// <summary>The chest of an air drop, with its parachute.</summary>
public sealed class AirDropController : Component
{
    public const int Flying = 0;
    public const int Dropped = 1;

    public static readonly IntParameter State = new("State");

    [Wired] internal MotionPlayer animator;

    public void RunAnimationFlight() => animator.Set(State, Flying);

    public void RunAnimationDrop() => animator.Set(State, Dropped);
}
