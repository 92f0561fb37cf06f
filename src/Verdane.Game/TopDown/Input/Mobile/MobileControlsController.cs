/*
 * Gathers the on-screen controls behind methods that switch buttons, icons and colours, and offers
 * the two sticks as vectors. SetInputType stores the chosen set and has the selector show it, but
 * IsVehicleInput takes the choice over in ShowButtonsDependingOnWeaponType, and ShowAttackButtons
 * goes by that flag. The vehicle button runs a cooldown of its own, started by a press.
 */
namespace Verdane.Game.TopDown;

/// <summary>Shows and hides the on-screen controls as the HUD asks.</summary>
public sealed class MobileControlsController : Component
{
    private const string SpawnCooldownKey = "Car_OnSpawnCooldown";

    [Wired] internal IJoystick moveJoystick;
    [Wired] internal SceneObject reloadButton;
    [Wired] internal SceneObject interactButton;
    [Wired] internal SceneObject weaponSwtichButton;
    [Wired] internal ConsumableButtonController secondInteractButton;
    [Wired] internal InteractButtonSpriteController interactButtonSpriteController;
    internal IJoystick? aimJoystick;
    internal MobileControlsTypeSelector? typeSelector;
    internal ContinuousButtonInput? spawnVehicleButton;
    internal Image? imageSpawnVehicleButton;
    internal List<ContinuousButtonInput> shootButtons = [];
    internal List<ButtonIconChanger> shootButtonIconChangers = [];
    internal List<SceneObject> zoomButton = [];
    internal Color colorOfUnactiveButton = Color.Gray;
    internal Color colorOfActiveButton = Color.White;
    internal float timeToRefreshButton = 5;
    internal float carMessagePopupTimeSeconds = 1;

    private InputType currentInputType;

    public bool IsVehicleInput { get; set; }

    public Vector2 MoveInput => moveJoystick.Direction;

    /// <summary>Where the player aims by hand; zero while they leave it to the game.</summary>
    public Vector2 AimInput => aimJoystick?.Direction ?? Vector2.Zero;

    /// <summary>
    /// A missing GUI, inventory or held item makes the chain null, which is not Melee, so the
    /// answer is false.
    /// </summary>
    private static bool IsHoldingMelee => MobileGUIManager.Current?.PlayersInventory?.DominantHandItem?.AdditionalType == WeaponTypes.Melee;

    public void CanInteract(bool can, InteractionType interactionType)
    {
        interactButton.SetActive(can);
        interactButtonSpriteController.SetButtonSprite(interactionType);
        // For None and GetIn the vehicle button is the opposite of the interact button; for other
        // types they go together. GetIn with can true hides it, and with can false shows it if the
        // player has a car.
        var isVehicleWanted = interactionType is InteractionType.None or InteractionType.GetIn ? !can : can;
        SetVehicleSpawnButtonVisibility(isVehicleWanted && PlayerSaveController.HaveAnyCar());
    }

    public void SetVehicleSpawnButtonVisibility(bool state) => spawnVehicleButton?.Object.SetActive(state);

    public void CanSecondaryUseInteract(bool can) => secondInteractButton.Object.SetActive(can);

    public void SetSecondaryInteractionCooldown(float time, bool state)
    {
        secondInteractButton.SetCooldown(time, state);
        secondInteractButton.SetColorIcon(state ? colorOfUnactiveButton : colorOfActiveButton);
    }

    public void SetSecondUseIcon(Sprite? icon, int amount) => secondInteractButton.SetupSecondInteraction(icon, amount);

    public void SetInputType(InputType type)
    {
        currentInputType = type;
        if (typeSelector is null)
            Log.Error("no refrence to MobileControlsTypeSelector", this);
        else
            typeSelector.SetInput(type);
    }

    public void EnableReload(bool enable) => reloadButton.SetActive(enable);

    public void EnableWeaponSwitch(bool enable) => weaponSwtichButton.SetActive(enable);

    public void EnableZoom(bool enable)
    {
        foreach (var button in zoomButton)
            button.SetActive(enable);
    }

    public void EnableShoot(bool enable)
    {
        foreach (var button in shootButtons)
        {
            if (!enable)
                button.OnManualDisable();
            button.Object.SetActive(enable);
        }
    }

    public void EnableZoomAndShoot(bool enable)
    {
        // With a melee weapon in hand the zoom buttons stay as they are, even when enable is
        // false; the shoot buttons change regardless.
        if (!IsHoldingMelee)
            EnableZoom(enable);
        EnableShoot(enable);
    }

    public void ShowZoomShootReloadButtons(bool enable)
    {
        EnableZoomAndShoot(enable);
        EnableReload(enable);
    }

    public void ShowAttackButtons(bool enable)
    {
        // In a vehicle the call does nothing in either direction, so hiding is ignored as well as
        // showing.
        if (!IsVehicleInput)
            EnableShoot(enable);
    }

    public void ChangeButtonIcon(bool isMelee)
    {
        foreach (var changer in shootButtonIconChangers)
            changer.ChangeIcon(isMelee);
        EnableZoom(!isMelee);
        EnableReload(!isMelee);
    }

    public void ResetInputValues()
    {
        // The stick is given false first even when auto sprint is on, so it passes through the
        // unlocked state whenever settings are saved.
        EnableAutoRun(false);
        EnableAutoRun(UserGameSettings.Settings.autoSprint);
    }

    public void ShowButtonsDependingOnWeaponType()
    {
        // Brings the flag up to date with the set chosen last, as the next test and later calls
        // rely on it.
        IsVehicleInput = currentInputType == InputType.Vehicle;
        if (!IsVehicleInput)
            MobileGUIManager.Current?.SetControlsToWeaponType();
    }

    protected override void OnCreate()
    {
        spawnVehicleButton?.onPressChange += SpawnVehicle;
        SetInputType(InputType.Player);
    }

    protected override void OnStart()
    {
        ResetInputValues();
        // The event is static and outlives this component, so OnDestroy has to take the handler
        // off again.
        UserGameSettings.OnUserSettingsSave += ResetInputValues;
    }

    protected override void OnDestroy() => UserGameSettings.OnUserSettingsSave -= ResetInputValues;

    /// <summary>
    /// A stick that is not a TouchJoystick becomes null in the cast, and the assignment is skipped.
    /// </summary>
    private void EnableAutoRun(bool enable) => (moveJoystick as TouchJoystick)?.CanBeLocked = enable;

    private void SpawnVehicle(bool pressed)
    {
        if (!pressed)
            return;
        // Interactable doubles as the cooldown flag: a press clears it, and the delayed call sets
        // it again after timeToRefreshButton, 5 by default. A press that arrives in between gets
        // the popup and does not prolong the wait.
        if (spawnVehicleButton!.Interactable)
        {
            SetSpawnButtonReady(false);
            CallAfter(timeToRefreshButton, () => SetSpawnButtonReady(true));
        }
        else
        {
            PopupWindowsManager.Instance.ShowPopup(new InfoLabelData(SpawnCooldownKey, carMessagePopupTimeSeconds));
        }
    }

    private void SetSpawnButtonReady(bool isReady)
    {
        spawnVehicleButton!.Interactable = isReady;
        imageSpawnVehicleButton?.Color = isReady ? colorOfActiveButton : colorOfUnactiveButton;
    }
}
