/*
 * Keeps a walkie-talkie's screen and its holder's global voice in step with the user settings and
 * with whether the item is equipped. Nothing here stores the on/off state: State derives it from
 * the settings at each read. Serve subscribes to the local player's events and Leave undoes that.
 * Those events, and the toggle itself, all end in UpdateStatus.
 */
using static Verdane.Game.Items.WalkieTalkieScreen;

namespace Verdane.Game.Items;

/// <summary>While held and switched on, it carries its holder's voice over the whole island. Using it flips the switch.</summary>
public sealed class WalkieTalkieController : HeldItemAdapter<PlayerController>
{
    [Wired] internal ItemBehavior itemBehavior;
    [Wired] internal WalkieTalkieScreen walkieTalkieScreen;
    [Wired] internal AudioEmiter turnOnEmiter;
    [Wired] internal AudioEmiter turnOffEmiter;

    protected override ItemBehavior Item => itemBehavior;

    /// <summary>
    /// The order sets the priority: single player hides both settings, and disabled voice chat
    /// hides the global one.
    /// </summary>
    private static ScreenState State =>
        RoomSettingsController.Instance.IsSinglePlayer ? ScreenState.NoDevicesFound
        : !UserGameSettings.Settings.enableVoiceChat ? ScreenState.VoiceChatOff
        : UserGameSettings.Settings.enableGlobalVoiceChat ? ScreenState.Reciving
        : ScreenState.Off;

    public void ToggleReciving()
    {
        // In single player or with voice chat disabled, a press changes no setting and plays no
        // sound.
        if (!itemBehavior.IsEquipped || State is not (ScreenState.Reciving or ScreenState.Off))
            return;
        // State is read before the assignment, so Off turns the setting on and Reciving turns it
        // off.
        var isOn = UserGameSettings.Settings.enableGlobalVoiceChat = State == ScreenState.Off;
        (isOn ? turnOnEmiter : turnOffEmiter).Play();
        UpdateStatus();
    }

    protected override void Serve(PlayerController owner)
    {
        if (!owner.IsMine)
            return;
        owner.OnItemUseStarted += OnUseStarted;
        owner.Inventory.OnItemChange += OnHandChanged;
        owner.Inventory.OnUnequip += UpdateStatus;
        // Voice settings can also change outside this class, and a save brings the screen and
        // voice up to date.
        UserGameSettings.OnUserSettingsSave += UpdateStatus;
        UpdateStatus();
    }

    protected override void Leave(PlayerController owner)
    {
        // Serve adds no handlers for another player's device; removing one that was never added
        // does nothing.
        owner.OnItemUseStarted -= OnUseStarted;
        owner.Inventory.OnItemChange -= OnHandChanged;
        owner.Inventory.OnUnequip -= UpdateStatus;
        UserGameSettings.OnUserSettingsSave -= UpdateStatus;
        walkieTalkieScreen.Object.SetActive(false);
        // Only the voice is cut. The setting keeps its value, so the next Serve picks up the same
        // state.
        owner.Get<IGlobalVoice>()?.SetGlobalVoiceEnabled(false);
    }

    private void OnUseStarted(ItemBehavior item)
    {
        if (item == itemBehavior)
            ToggleReciving();
    }

    private void OnHandChanged(ItemBehavior item) => UpdateStatus();

    /// <summary>On the belt it is off.</summary>
    private void UpdateStatus()
    {
        var isHeld = itemBehavior.IsEquipped;
        walkieTalkieScreen.Object.SetActive(isHeld);
        Owner?.Get<IGlobalVoice>()?.SetGlobalVoiceEnabled(isHeld && State == ScreenState.Reciving);
        walkieTalkieScreen.SetState(State);
    }
}
