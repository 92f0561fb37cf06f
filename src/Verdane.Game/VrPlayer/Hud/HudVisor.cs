namespace Verdane.Game.VrPlayer;

/// <summary>The point before the player's eyes, trailing behind them a little, on which layers of the HUD hang.</summary>
public sealed class HudVisor : SceneSingleton<HudVisor>;
