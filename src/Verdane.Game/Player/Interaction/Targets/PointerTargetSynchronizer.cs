/*
 * Carries the target's IsInteractable from the peer with authority, through the synced property,
 * to the targets of the others.
 */
namespace Verdane.Game.Player;

/// <summary>Shares whether a target can be used.</summary>
public sealed partial class PointerTargetSynchronizer : NetComponent
{
    [Wired] internal PointerTarget pointerTarget;

    [Synced(OnChange = nameof(Apply))]
    public partial bool IsInteractable { get; set; } = true;

    protected override void OnSpawned()
    {
        pointerTarget.IsInteractableChanged += Publish;
        // Publishing comes first, or Apply would overwrite the authority's own target with the
        // initial true. Without authority, Publish does nothing and Apply takes the shared value.
        Publish();
        Apply();
    }

    protected override void OnDespawned()
    {
        pointerTarget.IsInteractableChanged -= Publish;
        IsInteractable = true;
    }

    private void Publish()
    {
        if (HasAuthority)
            IsInteractable = pointerTarget.IsInteractable;
    }

    private void Apply() => pointerTarget.IsInteractable = IsInteractable;
}
