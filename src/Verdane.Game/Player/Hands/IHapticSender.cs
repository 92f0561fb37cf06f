namespace Verdane.Game.Player;

/// <summary>Sends a pulse to a hand's controller. What is left out takes the sender's own strength and length.</summary>
public interface IHapticSender
{
    void SendHapticByHandType(bool isDominantHand, float? amplitude = null, float? duration = null);

    void SendHapticByPointer(Transform pointer, float? amplitude = null, float? duration = null);
}
