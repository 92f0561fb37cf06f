namespace Verdane.Game.Items;

/// <summary>A tab of the player overview, and its group of tiles.</summary>
public sealed class EquippedItemCategory : CategoryData
{
    [Wired] internal SceneObject categoryView;
}
