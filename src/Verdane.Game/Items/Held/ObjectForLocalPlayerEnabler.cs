namespace Verdane.Game.Items;

/// <summary>Shows a part of an item only to the player who holds it.</summary>
public sealed class ObjectForLocalPlayerEnabler : Component
{
    [Wired] internal ItemBehavior itemBehavior;
    [Wired] internal SceneObject objectToEnable;

    public void OnOwnerChange()
    {
        if (itemBehavior.ItemOwner?.Object.Get<ILocalPlayer>() is { } owner)
            objectToEnable.SetActive(owner.IsLocalPlayer);
    }

    protected override void OnStart()
    {
        OnOwnerChange();
        itemBehavior.OnOwnerSet.Add(OnOwnerChange);
    }
}
