namespace Verdane.Game.Pellam;

/// <summary>A <see cref="PLMPhysicsButton"/> has been pressed or let go.</summary>
public sealed class PLMButtonEvent : WiredEvent<PLMPhysicsButton>;
