/*
 * Locks the improvements button on creation, then repeats an ownership check on each enabling and
 * each inventory change until the component is destroyed.
 */
namespace Verdane.Game.Items;

/// <summary>Keeps the way to the improvements locked until the character owns one.</summary>
public sealed class ImprovementPreviewController : Component
{
    [Wired] internal Button improvementsPanelButton;
    [Wired] internal SceneObject lockObject;
    [Wired] internal ImprovementsList allImprovements;

    protected override void OnCreate()
    {
        PlayerSaveController.OnInventoryChange += SetImprovementPanelState;
        EnableImprovements(false);
    }

    protected override void OnEnable() => SetImprovementPanelState();

    protected override void OnDestroy() => PlayerSaveController.OnInventoryChange -= SetImprovementPanelState;

    private void SetImprovementPanelState()
    {
        // This check only ever unlocks. Before a character is loaded, or while none of the listed
        // improvements is usable, it leaves the button as it was.
        if (PlayerSaveController.HasPlayerCharacterLoaded
            && allImprovements.items.Exists(item => PlayerSaveController.HasUsableItem(item.Id)))
        {
            EnableImprovements(true);
        }
    }

    private void EnableImprovements(bool enable)
    {
        improvementsPanelButton.Interactable = enable;
        lockObject.SetActive(!enable);
    }
}
