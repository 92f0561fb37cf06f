namespace Verdane.Engine.Physics;

/// <summary>Where a character capsule was stopped during a move.</summary>
[Flags]
public enum CapsuleTouches
{
    None = 0,
    Sides = 1 << 0,
    Above = 1 << 1,
    Below = 1 << 2,
}
