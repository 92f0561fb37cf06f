namespace Verdane.Game.Items;

/// <summary>Tells what a kit does, how strongly and for how long.</summary>
public sealed class ConsumableInfoController : Component
{
    [Wired] internal Label title;
    [Wired] internal Label description;

    public void SetInfo(ConsumableItem consumable)
    {
        description.Text = LocalizationController.Text(consumable.LocalizationKey_Description, consumable.Boost * 100, consumable.Duration);
        title.Text = LocalizationController.Text(consumable.LocalizationKey_Title);
        Object.SetActive(true);
    }
}
