namespace Verdane.Game.Player;

/// <summary>Something that is used by pointing at it.</summary>
public class DistanceInteractable : Component
{
    public readonly WiredEvent onInteracted = new();

    internal InteractionType interactionType;

    public event Action? OnInteract;

    public event Action<DistanceInteractable>? OnDeactivate;

    public bool IsInteracting { get; set; }

    /// <summary>All that belongs to it, and so never hides it.</summary>
    public virtual SceneObject Whole => Object;

    public void OnInteractCallback()
    {
        if (IsInteracting)
            return;
        OnInteract?.Invoke();
        onInteracted.Raise();
        OnInteracted();
    }

    public virtual void ShowInteractionTooltip() { }

    public virtual void HideInteractionTooltip() { }

    public virtual void CancelInteract() { }

    public virtual void OnInteracted() { }

    protected override void OnDisable() => OnDeactivate?.Invoke(this);
}
