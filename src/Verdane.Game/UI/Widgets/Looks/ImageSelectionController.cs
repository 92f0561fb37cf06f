/*
 * MarkAsSelected picks one of two colours and toggles the optional glow, and enabling can apply a
 * default through it.
 */
namespace Verdane.Game.UI;

/// <summary>Shows an image as chosen or not.</summary>
public sealed class ImageSelectionController : Component
{
    [Wired] internal Image image;
    internal SceneObject? glow;
    internal bool displayGlowIfNotSelected;
    /// <summary>
    /// While this is true, every enabling discards the last mark and goes back to
    /// selectedByDefault.
    /// </summary>
    internal bool setDefaultSelectionOnEnable = true;
    internal bool selectedByDefault;
    internal Color colorSelected;
    internal Color colorNotSelected;

    public void MarkAsSelected(bool selected)
    {
        image.Color = selected ? colorSelected : colorNotSelected;
        glow?.SetActive(selected || displayGlowIfNotSelected);
    }

    protected override void OnEnable()
    {
        if (setDefaultSelectionOnEnable)
            MarkAsSelected(selectedByDefault);
    }
}
