namespace Verdane.Game.Hud;

/// <summary>Gives the on-screen use button the icon of what the player holds.</summary>
public sealed class ShootButtonIconSelector : Component
{
    [Wired] internal Image iconImage;
    [Wired] internal Sprite defaultIcon;

    /// <summary>The first that claims the item wins.</summary>
    internal List<IUseIconSelector> iconSelector = [];

    private InventoryController? inventory;

    protected override void OnEnable()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange += FollowLocalPlayer;
        FollowLocalPlayer();
    }

    protected override void OnDisable()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange -= FollowLocalPlayer;
        Unbind();
    }

    private void FollowLocalPlayer()
    {
        Unbind();
        inventory = PlayerIdentity.LocalPlayerInstance?.Inventory;
        inventory?.OnItemChange += UpdateIcon;
        inventory?.OnUnequip += ShowHeldItem;
        ShowHeldItem();
    }

    private void Unbind()
    {
        inventory?.OnItemChange -= UpdateIcon;
        inventory?.OnUnequip -= ShowHeldItem;
    }

    /// <summary>An item that an open wheel has put out of sight is still in the hand.</summary>
    private void ShowHeldItem() => UpdateIcon(inventory?.DominantHandItem ?? inventory?.OffHandItem);

    private void UpdateIcon(ItemBehavior? item) => iconImage.Sprite = item is null ? defaultIcon : IconOf(item);

    private Sprite? IconOf(ItemBehavior item)
    {
        foreach (var selector in iconSelector)
        {
            selector.OnSelectedItemChanged(item);
            if (selector.IsIconOfThisType())
                return selector.GetIcon();
        }

        return defaultIcon;
    }
}
