/*
 * Shows a map's picture, name and state, and passes clicks on through OnButtonClick unless the map
 * is locked. InitView fills the fixed parts, while SetViewValues decides the lock.
 */
namespace Verdane.Game.UI;

/// <summary>The card of one map.</summary>
public sealed class SingleMapSelectionView : Component
{
    [Wired] internal Image image;
    [Wired] internal SceneObject selectedDisplay;
    [Wired] internal SceneObject commingSoonDisplay;
    [Wired] internal Label mapNameText;
    [Wired] internal SceneObject requiredLevelLock;
    [Wired] internal LocalizedLabelFormatted requiredLevelText;

    /// <summary>
    /// Starts true, and InitView leaves it so: clicks are swallowed until SetViewValues has found
    /// the map open.
    /// </summary>
    private bool isLocked = true;

    public event Action? OnButtonClick;

    public void InitView(Sprite? sprite, string mapName, bool isCoomingSoon)
    {
        image.Sprite = sprite;
        mapNameText.Text = mapName;
        commingSoonDisplay.SetActive(isCoomingSoon);
        requiredLevelLock.SetActive(false);
    }

    public void SetViewValues(int minLevel, string mapName, bool isCoomingSoon, bool isRequiredLevel)
    {
        // A map that is coming soon stays locked but does not show the level lock, even if the
        // level is too low.
        requiredLevelLock.SetActive(!isCoomingSoon && !isRequiredLevel);
        requiredLevelText.SetInTextValues(minLevel);
        mapNameText.Text = mapName;
        isLocked = isCoomingSoon || !isRequiredLevel;
    }

    public void SetSelection(bool isSelected) => selectedDisplay.SetActive(isSelected);

    public void ButtonClick()
    {
        if (!isLocked)
            OnButtonClick?.Invoke();
    }
}
