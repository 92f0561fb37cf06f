namespace Verdane.Game.Pellam;

/// <summary>Something is gone for good.</summary>
public sealed class PLMDestroyedEvent : WiredEvent<PLMDestroyListener>;
