namespace Verdane.Game.Player;

/// <summary>What the things nearby offer the local player to do. The interact input does the latest that still stands.</summary>
public class PlayerInteracter : Component, IInteracter, IPlayerComponentSetupable
{
    [Wired] internal PlayerController playerController;

    private readonly List<(Action Callback, InteractionType Type)> offers = [];
    private BoundAction? interactionInput;

    /// <summary>Raised with the zone of whom or what the player turns to, before it answers.</summary>
    public event Action<InteractController>? OnApproached;

    public int PossibleInteractionCount => offers.Count;

    /// <summary>How far away whatever the input would use is; infinite if there is nothing.</summary>
    public float OfferDistance => Offer?.Target is Component offerer
        ? Vector3.Distance(offerer.Transform.Position, playerController.MovementTransformRoot.Position)
        : float.PositiveInfinity;

    /// <summary>Set while something nearer takes the same input, so that one press never does two things.</summary>
    public bool IsOutbid { get; set; }

    /// <summary>What the input would do now.</summary>
    public Action? Offer
    {
        get
        {
            Action? best = null;
            for (var index = offers.Count - 1; index >= 0; index--)
            {
                var offer = offers[index].Callback;
                if (CanTake(offer) && (best is null || IsMeantMore(offer, best)))
                    best = offer;
            }

            return best;
        }
    }

    /// <summary>What kind of thing the input would do now.</summary>
    public InteractionType OfferedType
    {
        get
        {
            var best = Offer;
            foreach (var (callback, type) in offers)
            {
                if (callback == best)
                    return type;
            }

            return InteractionType.None;
        }
    }

    /// <summary>Whether the input would pick up a bag at the player's feet, and not turn to whoever stands there.</summary>
    public bool IsOfferedLoot => Offer?.Target is ItemPieceTrigger;

    /// <summary>Whether the input is meant for the world, and not for a window in front of it.</summary>
    protected virtual bool IsInputFree => HUDManager.Current is not ({ IsAnyWindowOpened: true } or { IsChatFocused: true });

    public virtual bool IsAbleToInteract() => playerController.IsMine;

    public virtual void SetInteraction(Action callback, InteractionType interactionType)
    {
        if (!IsAbleToInteract())
            return;
        offers.Add((callback, interactionType));
        HUDManager.Current?.SetInteractionType(true, interactionType);
    }

    public virtual void RemoveInteraction(Action callback)
    {
        if (!IsAbleToInteract())
            return;
        offers.Remove(offers.FindLast(offer => offer.Callback == callback));
        ShowLatest();
    }

    public void RemoveAllInteractions()
    {
        ItemPieceTrigger.ItemsToPickup.Clear();

        // A zone takes back its own offer when the player leaves it, however that comes about.
        offers.RemoveAll(static offer => offer.Callback.Target is not InteractController);
        ShowLatest();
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
        if (IsOutbid || !IsInputFree || !playerController.IsAlive || Offer is not { } offer)
            return;

        if (offer.Target is InteractController zone)
            OnApproached?.Invoke(zone);
        offer();
    }

    protected virtual bool CanTake(Action offer) => true;

    /// <summary>Whether an offer comes before a later one. Loot that does not fit must not keep the player from somebody's ear.</summary>
    protected virtual bool IsMeantMore(Action offer, Action later) => IsOfUse(offer) && !IsOfUse(later);

    protected override void OnDisable() => interactionInput?.Performed -= Interact;

    private static bool IsOfUse(Action offer) => offer.Target is not ItemPieceTrigger { IsOfUse: false };

    private void ShowLatest() =>
        HUDManager.Current?.SetInteractionType(offers.Count > 0, offers.Count > 0 ? offers[^1].Type : InteractionType.None);
}
