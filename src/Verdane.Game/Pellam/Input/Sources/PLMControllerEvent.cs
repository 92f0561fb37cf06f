namespace Verdane.Game.Pellam;

/// <summary>A hand has got a controller.</summary>
public sealed class PLMControllerEvent : WiredEvent<PLMController>;
