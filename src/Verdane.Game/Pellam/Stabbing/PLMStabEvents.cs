namespace Verdane.Game.Pellam;

/// <summary>Something has happened between a blade and what it is in, which may have no settings of its own.</summary>
public sealed class PLMStabEvents : WiredEvent<PLMStabber, PLMStabbable?>;
