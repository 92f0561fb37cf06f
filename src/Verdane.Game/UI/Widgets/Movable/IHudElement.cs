namespace Verdane.Game.UI;

/// <summary>A part of the HUD that the player can move.</summary>
public interface IHudElement
{
    /// <summary>How far it is from where it was designed to be.</summary>
    Vector2 OffsetPosition { get; set; }

    string SaveKey { get; }
}
