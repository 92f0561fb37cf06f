namespace Verdane.Game.Foundation;

/// <summary>Records, next to what it concerns, how the regional release differs. The running game only carries the record.</summary>
public abstract class ChinaReleaseSwitcher : Component;
