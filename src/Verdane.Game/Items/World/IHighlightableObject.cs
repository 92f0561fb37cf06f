namespace Verdane.Game.Items;

/// <summary>Something that is outlined when the player is near it, and more strongly when they point at it.</summary>
public interface IHighlightableObject
{
    void OnDetectEnter();

    void OnDetectExit();

    void OnHoverEnter(bool canInteract);

    void OnHoverExit();

    void SetHighlightBlocked(bool isBlocked);

    void RemoveListeners();

    void DisableVisualEffects();
}
