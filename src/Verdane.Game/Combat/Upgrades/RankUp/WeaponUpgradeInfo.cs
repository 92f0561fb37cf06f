/*
 * Shows or hides the parts of the footer as WeaponUpgradeController tells it, with null standing
 * for nothing to show.
 */
namespace Verdane.Game.Combat;

/// <summary>The foot of the rank-up window: the schematic, the message line and the button.</summary>
public sealed class WeaponUpgradeInfo : Component
{
    [Wired] internal Label messageText;
    [Wired] internal Button upgradeButton;
    [Wired] internal ItemPreview schematicPreview;

    /// <summary>
    /// Blocking leaves the button in place and only turns off its interaction.
    /// </summary>
    public void SetUpgradeButtonBlocked(bool shouldBeBlocked) => upgradeButton.Interactable = !shouldBeBlocked;

    public void DisplayMessageText(string? text)
    {
        messageText.Object.SetActive(text is not null);
        messageText.Text = text ?? "";
    }

    public void DisplaySchematicPreview(Item? schematic, int amount)
    {
        schematicPreview.Object.SetActive(schematic is not null);
        // A hidden preview keeps its former content, which the next schematic replaces.
        if (schematic is not null)
            schematicPreview.SetItemPreviewData(schematic.GetIcon(), schematic.GetName(), amount, schematic.defaultRarity);
    }
}
