namespace Verdane.Game.TopDown;

/// <summary>Shows its object only while a gun is held.</summary>
public sealed class ReloadButtonSwitcher : HeldItemFollower
{
    protected override void OnItemChange(ItemBehavior? item) => Object.SetActive(item is FirearmBehavior);
}
