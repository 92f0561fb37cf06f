namespace Verdane.Game.Pellam;

/// <summary>A blade has gone in.</summary>
public sealed class PLMStabEvent : WiredEvent<StabArgs>;
