namespace Verdane.Game.VrPlayer;

/// <summary>Part of an item that comes to life once it is in a hand.</summary>
public interface ISettableToHands
{
    bool IsSetToHands { get; set; }
}
