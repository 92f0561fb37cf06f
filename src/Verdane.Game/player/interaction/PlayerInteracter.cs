namespace Verdane.Game.Player;

/// <summary>The local player's one interaction slot: things nearby fill it, and the interact input fires it.</summary>
public class PlayerInteracter : Component, IInteracter, IPlayerComponentSetupable
{
    [Wired] internal PlayerController playerController;

    private BoundAction? interactionInput;
    private Action? interactCallback;

    public int PossibleInteractionCount { get; private set; }

    /// <summary>How far away whatever filled the slot is; infinite while the slot is empty.</summary>
    public float OfferDistance => interactCallback?.Target is Component offerer
        ? Vector3.Distance(offerer.Transform.Position, playerController.MovementTransformRoot.Position)
        : float.PositiveInfinity;

    /// <summary>Set while something nearer takes the same input, so that one press never does two things.</summary>
    public bool IsOutbid { get; set; }

    public virtual bool IsAbleToInteract() => playerController.IsMine;

    public virtual void SetInteraction(Action callback, InteractionType interactionType)
    {
        if (!IsAbleToInteract())
            return;
        interactCallback = callback;
        HUDManager.Current?.SetInteractionType(true, interactionType);
        PossibleInteractionCount++;
    }

    public virtual void RemoveInteraction()
    {
        if (!IsAbleToInteract() || --PossibleInteractionCount > 0)
            return;
        interactCallback = null;
        ShowNoInteraction();
    }

    public void RemoveAllInteractions()
    {
        ItemPieceTrigger.ItemsToPickup.Clear();
        ShowNoInteraction();
    }

    public virtual void AutorityChange(bool hasAutority)
    {
        Enabled = hasAutority;
        interactionInput?.Performed -= Interact;
        interactionInput = hasAutority ? InputController.Instance.ControllsActions.Player.Interact : null;
        interactionInput?.Performed += Interact;
    }

    public virtual void Interact(BoundAction context)
    {
        if (!IsOutbid)
            interactCallback?.Invoke();
    }

    protected override void OnDisable()
    {
        interactionInput?.Performed -= Interact;
        base.OnDisable();
    }

    private void ShowNoInteraction()
    {
        PossibleInteractionCount = 0;
        HUDManager.Current?.SetInteractionType(false, InteractionType.None);
    }
}
