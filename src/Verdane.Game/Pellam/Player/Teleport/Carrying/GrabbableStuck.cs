namespace Verdane.Game.Pellam;

/// <summary>A held thing is stuck in something solid, or free of it again.</summary>
public sealed class GrabbableStuck : WiredEvent<PLMGrabbable>;
