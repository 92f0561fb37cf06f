/*
 * Keeps the static list of boxes that the local player stands at, and offers an interaction for
 * each. Entering the zone registers the interaction and lists the box; leaving it, or the box
 * being switched off, undoes both. A press raises the static OnItemPickUp, which LootController
 * answers by trying to claim every listed box, not only the pressed one.
 */
namespace Verdane.Game.Items;

/// <summary>The zone around a loot box in which the local player is offered to pick it up.</summary>
public sealed class ItemPieceTrigger : Component
{
    [Wired] internal ChestController item;

    private IInteracter? interacter;

    public static event Action<ChestController>? OnItemPickUp;

    /// <summary>The boxes within the player's reach, in the order in which they were reached.</summary>
    public static List<ChestController> ItemsToPickup { get; } = [];

    public bool IsOfUse => BackpackController.Instance.CanFitItem(item.CurrentDrop);

    public static string GetLootText() => string.Join(", ", ItemsToPickup.Select(box => box.CurrentDropName));

    public static void RefreshLootPreview() => HUDManager.Controls?.RefreshLootPreviewText(GetLootText());

    public void AddInteracter(IInteracter newInteracter)
    {
        interacter = newInteracter;
        interacter.SetInteraction(OnItemPickup, InteractionType.PickUp);
    }

    public void RemoveInteracter()
    {
        interacter.OrNull()?.RemoveInteraction(OnItemPickup);
        interacter = null;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // A box already listed is skipped, so a second collider of the player does not register
        // the interaction twice.
        if (LocalInteracterOf(other) is not { } found || ItemsToPickup.Contains(item))
            return;
        AddInteracter(found);
        ItemsToPickup.Add(item);
        RefreshLootPreview();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (LocalInteracterOf(other) is not null)
            Leave();
    }

    /// <summary>
    /// A box sent back to its pool must drop out of the list even if no exit is reported.
    /// </summary>
    protected override void OnDisable() => Leave();

    private static IInteracter? LocalInteracterOf(Collider other) =>
        other.GetInParents<NetObject>() is { HasAuthority: true } ? other.Get<IInteracter>() : null;

    private void Leave()
    {
        RemoveInteracter();
        if (ItemsToPickup.Remove(item))
            RefreshLootPreview();
    }

    private void OnItemPickup() => OnItemPickUp?.Invoke(item);
}
