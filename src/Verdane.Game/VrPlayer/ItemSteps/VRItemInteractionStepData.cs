namespace Verdane.Game.VrPlayer;

/// <summary>A step in preparing an item: one of its parts, and what becomes of that.</summary>
public sealed class VRItemInteractionStepData
{
    public event Action<VRItemInteractionStepData>? OnStepCompleted;

    [Wired] public VRItemInteractionPart ItemInteractionPart { get; init; }

    /// <summary>Whether the part comes off.</summary>
    public bool UnparentAfterStepComplete { get; init; }

    public bool IsOptional { get; init; }

    public void ActivateInteraction()
    {
        ItemInteractionPart.ActivateInteraction(true);
        ItemInteractionPart.OnInteractionFinished -= Complete;
        ItemInteractionPart.OnInteractionFinished += Complete;
    }

    private void Complete()
    {
        ItemInteractionPart.OnInteractionFinished -= Complete;
        ItemInteractionPart.ActivateInteraction(false);
        ItemInteractionPart.IsInteractionCompleted = true;
        if (UnparentAfterStepComplete)
            ItemInteractionPart.UnparentInteraction();
        OnStepCompleted?.Invoke(this);
    }
}
