namespace Verdane.Game.Items;

/// <summary>Reloads the gun in the player's dominant hand when it runs dry, and tells it when its reload sequence has ended.</summary>
public sealed class ReloadController : Component
{
    [Wired] internal InventoryController inventoryController;

    public enum ReloadType
    {
        arcade = 0,
        pro = 1,
    }

    public event Action? OnSelectedItemLoaded;

    public IReloadable? CurrentFireArm
    {
        get;
        set
        {
            field?.GetReloadSequence()?.OnReloadSequenceFinished -= FinishReload;
            field = value;
            field?.GetReloadSequence()?.OnReloadSequenceFinished += FinishReload;
        }
    }

    public void SetItemToReload(ItemBehavior? item)
    {
        CurrentFireArm = item as FirearmBehavior;
        if (item is not FirearmBehavior firearm)
            return;
        if (firearm.ActionType == ItemAction.Reload)
            firearm.GetReloadSequence()?.StartSequence();
        else
            OnSelectedItemLoaded?.Invoke();
    }

    /// <summary>The holder's animation may have finished the reload first; then the sequence has nothing left to do.</summary>
    public void FinishReload()
    {
        if (CurrentFireArm is FirearmBehavior { ActionType: ItemAction.Reload } firearm)
            firearm.FinishReload();
    }

    protected override void OnEnable() => inventoryController.OnItemChange += SetItemToReload;

    protected override void OnDisable() => inventoryController.OnItemChange -= SetItemToReload;

    /// <summary>The gun may lie in a pool by now, and outlive the player.</summary>
    protected override void OnDestroy() => CurrentFireArm = null;

    protected override void OnFrame()
    {
        if (CurrentFireArm?.GetReloadSequence() is null
            || inventoryController.DominantHandItem is not FirearmBehavior { HasItemSaveData: true, IsLive: true } held)
        {
            return;
        }

        if (!held.IsOutOffMagAmmo() || held.ActionType == ItemAction.Reload || held.IsOutOfAmmo())
            return;
        CurrentFireArm.Reload();
        SetItemToReload(held);
    }
}
