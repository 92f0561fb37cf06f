/*
 * Shows a reminder on one node while the character has no improvement fitted but owns one that its
 * level allows. Enabling subscribes to character and inventory changes and evaluates at once;
 * either change evaluates again until the component is disabled.
 */
namespace Verdane.Game.Hud;

/// <summary>Badges the improvements while one could be fitted and none is. They come off whenever the game is closed.</summary>
public sealed class UnfittedImprovementNotification : Component
{
    [Wired] internal NotificationNode node;
    [Wired] internal ImprovementsList allImprovements;

    protected override void OnEnable()
    {
        PlayerSaveController.PlayerCharacterChanged += Refresh;
        PlayerSaveController.OnInventoryChange += Refresh;
        Refresh();
    }

    protected override void OnDisable()
    {
        PlayerSaveController.PlayerCharacterChanged -= Refresh;
        PlayerSaveController.OnInventoryChange -= Refresh;
    }

    private void Refresh()
    {
        // Cleared first, so that a reminder which no longer applies goes away when the condition
        // below fails.
        node.ClaimAll();
        if (PlayerSaveController.HasPlayerCharacterLoaded && ShouldRemind(PlayerSaveController.CurrentPlayerSave))
            node.SetNotification(1);
    }

    private bool ShouldRemind(PlayerCharacterSave character) =>
        character.GetEquippedImprovements().Count == 0
        && allImprovements.items.Exists(item => item.LevelRequirement <= character.Level && PlayerSaveController.HasUsableItem(item.Id));
}
