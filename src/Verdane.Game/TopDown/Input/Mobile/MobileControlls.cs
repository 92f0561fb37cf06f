/*
 * Decides in each frame whether the interact button is shown, from the selected target, items to
 * pick up, prompts, the NPC badge and the fishing window. The icon takes another path: it is set
 * at once when the followed player's pointer manager reports a target. Follow and Unfollow tie
 * that report to the player.
 */
namespace Verdane.Game.TopDown;

/// <summary>Shows the interact button, with its target's icon, while there is something to interact with.</summary>
public sealed class MobileControlls : LocalPlayerFollower
{
    [Wired] internal InteractButtonSpriteController icons;
    [Wired] internal Sprite defaultInteractionImage;
    [Wired] internal SceneObject interactionButtonObject;

    private TopDownPointerTargetsManager? topDownPointerManager;
    private PlayerInteracter? playerInteracter;
    private PointerTarget? currentTarget;
    private bool isChangePending;

    private bool IsVisible =>
        currentTarget.Exists()
        || ItemPieceTrigger.ItemsToPickup.Count > 0
        || InteractionPrompt.IsAnyShown
        || (playerInteracter?.PossibleInteractionCount > 0 && HUDManager.Current?.NpcBadgeController?.IsShown == true)
        || UIWindowsController.Current?.IsWindowActive(InteractableWindowType.FishingGame) == true;

    protected override void Follow(PlayerController player)
    {
        topDownPointerManager = player.GetInChildren<TopDownPointerTargetsManager>(includeInactive: true);
        topDownPointerManager?.OnCurrentTargetChanged += OnPointerTargetChange;
        playerInteracter = player.GetInChildren<PlayerInteracter>(includeInactive: true);
    }

    protected override void Unfollow(PlayerController player) => topDownPointerManager?.OnCurrentTargetChanged -= OnPointerTargetChange;

    /// <summary>A change waits for a frame, so that passing from one target to the next does not blink.</summary>
    protected override void OnFrame()
    {
        var isVisible = IsVisible;
        // The flag still holds the previous frame's finding. A target lost in one frame only sets
        // it; if another is found by the next, isVisible is true again and the button stays on.
        if (isChangePending)
            interactionButtonObject.SetActive(isVisible);
        isChangePending = interactionButtonObject.IsActive != isVisible;
    }

    private void OnPointerTargetChange(PointerTarget? target)
    {
        currentTarget = target;
        // A target without an icon of its own gets the default picture, while no target passes
        // null.
        icons.SetTargetSprite(target is null ? null : target.Get<IInteractionDisplayable>()?.GetInteractionIcon() ?? defaultInteractionImage);
    }
}
