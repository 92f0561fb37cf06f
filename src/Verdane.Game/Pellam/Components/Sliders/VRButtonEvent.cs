namespace Verdane.Game.Pellam;

/// <summary>A <see cref="PLMButton"/> has been pressed or let go.</summary>
public sealed class VRButtonEvent : WiredEvent<PLMButton>;
