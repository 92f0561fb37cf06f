namespace Verdane.Game.TopDown;

/// <summary>Shows the picture of a hint while it is held.</summary>
public sealed class TopDownTreasureHintUIController : HeldItemFollower
{
    [Wired] internal Image hintImage;

    protected override void OnItemChange(ItemBehavior? item)
    {
        var isHint = item?.Get<TreasureHintItem>() is not null;
        if (isHint)
            hintImage.Sprite = item!.ItemData.GetImage();
        Object.SetActive(isHint);
    }
}
