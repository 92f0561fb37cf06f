namespace Verdane.Game.Hud;

/// <summary>Decides which item wheel is on the screen: the one held open, or those toggled by their shortcuts.</summary>
public sealed class ItemSelectorViewController : Component
{
    [Wired] internal ItemWheelLockController wheelLockController;
    [Wired] internal ButtonSound closeButtonSound;
    internal ActionReference? openAction;
    internal ActionReference? switchWheelAction;
    internal List<ItemWheel> itemWheels = [];

    /// <summary>Shown around whichever wheel is open.</summary>
    internal SceneObject? surround;

    /// <summary>Leads to the other wheel, for those who have one.</summary>
    internal SceneObject? switcher;

    private readonly List<int> wheelsOpenedByShortcutsStack = [];
    private bool isOpenActionActive;
    private int activeWheelID;

    public static event Action? OnWheelOpened;

    public bool IsOpened
    {
        get;
        private set
        {
            field = value;
            surround.OrNull()?.SetActive(value);
            HUDManager.Current?.IsWheelOpened = value;
        }
    }

    private static bool IsGameReady => GameManager.Current is { IsGameReady: true };

    private static bool IsInactive =>
        !UiWindow.IsUIClosed() || HUDManager.Instance.IsChatFocused || PlayerIdentity.LocalPlayerInstance is { IsAlive: false };

    /// <summary>Moves on to the next wheel that may be opened.</summary>
    public void SwitchWheel()
    {
        if (IsOpened)
            OpenNext(firstStep: 1);
    }

    /// <summary>Closes the wheel with nothing chosen. The hands still hold what they held.</summary>
    public void PutAway()
    {
        // A window puts the weapons away itself and brings them back; nothing else would.
        if (UiWindow.IsUIClosed() && PlayerIdentity.LocalPlayerInstance is { IsAlive: true } player)
            HideHeldItems(player.Inventory, hide: false);
        HideWheels();
    }

    internal static void HideHeldItems(InventoryController inventory, bool hide)
    {
        inventory.HideItem(hide, isInDominantHand: true);
        if (inventory.OffHandItem is WeaponBehavior)
            inventory.HideItem(hide, isInDominantHand: false);
    }

    protected override void OnStart()
    {
        openAction?.Action?.Performed += OnOpenPressed;
        openAction?.Action?.Cancelled += OnOpenReleased;
        switchWheelAction?.Action?.Performed += OnSwitchPressed;
        for (var id = 0; id < itemWheels.Count; id++)
        {
            itemWheels[id].SubscribeEvents(id, OnWheelInputChanged);
            itemWheels[id].itemWheelInput?.OnPointerDownWithDelay += OnWheelPressed;
        }
    }

    protected override void OnLateFrame()
    {
        if (IsOpened && IsInactive)
            PutAway();
    }

    protected override void OnDestroy()
    {
        openAction?.Action?.Performed -= OnOpenPressed;
        openAction?.Action?.Cancelled -= OnOpenReleased;
        switchWheelAction?.Action?.Performed -= OnSwitchPressed;
        itemWheels.ForEach(wheel => wheel.UnsubscribeEvents());
        IsOpened = false;
    }

    private bool CanOpen(int id) =>
        IsGameReady && Object.IsActiveInHierarchy && !IsInactive && wheelLockController.CanWheelBeEnabled(itemWheels[id].ItemWheelType);

    private void OpenNext(int firstStep)
    {
        for (var step = firstStep; step < firstStep + itemWheels.Count; step++)
        {
            var id = (activeWheelID + step) % itemWheels.Count;
            if (CanOpen(id))
            {
                OpenWheel(id);
                return;
            }
        }
    }

    private void OnOpenPressed(BoundAction action)
    {
        isOpenActionActive = true;
        OpenNext(firstStep: 0);
    }

    private void OnOpenReleased(BoundAction action)
    {
        isOpenActionActive = false;
        FallBackOrConfirm();
    }

    private void OnSwitchPressed(BoundAction action) => SwitchWheel();

    /// <summary>A press chooses on the wheel that is shown, whichever shortcuts led to it.</summary>
    private void OnWheelPressed()
    {
        wheelsOpenedByShortcutsStack.Clear();
        if (!isOpenActionActive)
            FallBackOrConfirm();
    }

    private void OnWheelInputChanged(int id, bool active)
    {
        wheelsOpenedByShortcutsStack.Remove(id);
        if (active && CanOpen(id))
        {
            OpenWheel(id);
            wheelsOpenedByShortcutsStack.Add(id);
        }
        else if (active)
        {
            itemWheels[id].ResetToggle();
        }
        else if (!isOpenActionActive)
        {
            FallBackOrConfirm();
        }
    }

    private void OpenWheel(int id)
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player)
        {
            Log.Error("no instance of local player for weapon select", this);
            return;
        }

        StopRoutines();
        itemWheels[activeWheelID].SetActive(false);
        itemWheels[id].SetActive(true);
        itemWheels[id].GUIPositionController?.Place(player.MovementTransformRoot.Position, null);
        activeWheelID = id;
        if (IsOpened)
            return;

        HideHeldItems(player.Inventory, hide: true);
        switcher.OrNull()?.SetActive(itemWheels.FindAll(wheel => wheelLockController.CanWheelBeEnabled(wheel.ItemWheelType)).Count > 1);
        OnWheelOpened?.Invoke();
        IsOpened = true;
    }

    /// <summary>The wheel of the latest shortcut comes back; without one, what is pointed at is chosen.</summary>
    private void FallBackOrConfirm()
    {
        if (!IsOpened)
            return;
        if (wheelsOpenedByShortcutsStack.Count > 0)
        {
            OpenWheel(wheelsOpenedByShortcutsStack[^1]);
            return;
        }

        itemWheels[activeWheelID].SelectItem();
        ForceHideWheels();
    }

    private void ForceHideWheels()
    {
        StopRoutines();
        StartRoutine(HideNextFrame());
    }

    /// <summary>A frame late, so that the click which made the choice does not also fire the weapon.</summary>
    private IEnumerator<Wait> HideNextFrame()
    {
        yield return Wait.Frame;
        HideWheels();
    }

    private void HideWheels()
    {
        closeButtonSound.PlayClickSound();
        wheelsOpenedByShortcutsStack.Clear();
        foreach (var wheel in itemWheels)
            wheel.HideWheel();

        IsOpened = false;
    }
}
