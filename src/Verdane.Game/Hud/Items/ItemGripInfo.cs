/*
 * Fills the panel's picture, title and take hint from an item, or from the defaults when there is
 * none. Both SetData overloads end in Show, which takes the name as a function.
 */
namespace Verdane.Game.Hud;

/// <summary>The content of an item's info panel.</summary>
public sealed class ItemGripInfo : Component
{
    [Wired] internal Image icon;
    [Wired] internal Label title;

    /// <summary>The hint that the item can be taken.</summary>
    [Wired] internal SceneObject description;

    internal Sprite? defaultIcon;
    internal string defaultTitleKey = "";

    public void SetData(IInGameItemDisplayable? item, bool canInteract)
    {
        if (item is null)
            SetData(defaultIcon, defaultTitleKey, canInteract);
        else
            Show(item.GetIcon(), item.GetName, canInteract);
    }

    /// <summary>
    /// The key is looked up when the title calls the function, not when this method runs.
    /// </summary>
    public void SetData(Sprite? icon, string key, bool canInteract) => Show(icon, () => LocalizationController.Text(key), canInteract);

    private void Show(Sprite? picture, Func<string> name, bool canInteract)
    {
        icon.Sprite = picture;
        title.ShowWords(name);
        description.SetActive(canInteract);
    }
}
