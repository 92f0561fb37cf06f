/*
 * Switches a PVP button to its locked look when the application settings lack PVP: the button
 * stops taking clicks, the lock icon appears, the text and icon change their look, and the check
 * mark is hidden.
 */
namespace Verdane.Game.UI;

/// <summary>Locks the PVP choice in a build without PVP.</summary>
public sealed class PvPButtonLocker : Component
{
    [Wired] internal Button button;
    [Wired] internal FontController buttonTextFontController;
    [Wired] internal Image gameModeIcon;
    [Wired] internal Image checkMark;
    [Wired] internal Image lockIcon;
    [Wired] internal FontMaterialId lockedMaterial;
    internal Color lockedColor = Color.Gray;

    protected override void OnEnable()
    {
        // With PVP the scene's own look stays untouched; nothing here ever unlocks the button
        // again.
        if (GlobalSettings.applicationSettings.HasPvp)
            return;
        button.Interactable = false;
        lockIcon.Object.SetActive(true);
        buttonTextFontController.MaterialId = lockedMaterial;
        gameModeIcon.Color = lockedColor;
        checkMark.Object.SetActive(false);
    }
}
