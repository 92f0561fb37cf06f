namespace Verdane.Game.Items;

/// <summary>Draws a weapon's picture into a texture.</summary>
public delegate void RenderItemIcon(int itemId, CameraTexture target);
