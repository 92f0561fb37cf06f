namespace Verdane.Game.VrPlayer;

/// <summary>Something that a button on a held item sets off.</summary>
public interface IItemInteractionInput
{
    void OnInputPerformed();

    void OnInteractionReset(bool shouldResetVisuals);
}
