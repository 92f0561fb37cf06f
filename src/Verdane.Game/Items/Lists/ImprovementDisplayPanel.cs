/*
 * Draws an improvement as a list cell and answers a click with the row number instead of the
 * entry.
 */
namespace Verdane.Game.Items;

/// <summary>A cell of the improvement list.</summary>
public sealed class ImprovementDisplayPanel : ItemDisplayPanel
{
    [Wired] internal SceneObject equippedMark;

    /// <summary>Passes the cell's row.</summary>
    public event Action<int>? OnButtonPressedEvent;

    public override void Init(IListItemDisplayable item, int dataIndex, RarityType rarity)
    {
        base.Init(item, dataIndex, rarity);
        // Must follow the base call, which itself shows or hides this same label.
        DisplayLevelText((item as ImprovementData)?.levelRequirement);
    }

    public override void ButtonClick() => OnButtonPressedEvent?.Invoke(DataIndex);

    public void SetEquipped(bool isEquipped) => equippedMark.SetActive(isEquipped);
}
