namespace Verdane.Game.Items;

/// <summary>How an item's model is posed in shop views and rendered icons.</summary>
public sealed class ItemRenderIconData
{
    public Vector3 modelShopRotateOffset;
    public Vector3 modelToZeroPositionOffset;
    public Vector3 renderIconRotateOffset;
    public float renderIconScaleFactor = 1;
}
