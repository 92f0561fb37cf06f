namespace Verdane.Game.Player;

/// <summary>Someone to whom a zone can offer its interaction.</summary>
public interface IInteracter
{
    void SetInteraction(Action callback, InteractionType interactionType);

    void RemoveInteraction(Action callback);

    bool IsAbleToInteract();
}
