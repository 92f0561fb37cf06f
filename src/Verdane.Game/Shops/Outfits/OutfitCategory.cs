namespace Verdane.Game.Shops;

/// <summary>A tab of the outfits view.</summary>
public sealed class OutfitCategory : CategoryData
{
    internal OutfitType type;
    internal MenuModelCamMode cameraMode;
}
