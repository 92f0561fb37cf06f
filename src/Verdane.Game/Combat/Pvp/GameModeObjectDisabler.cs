/*
 * Asks the room settings on start whether this is a PVP room, then goes through the three lists of
 * the mode that is not being played: objects are deactivated, scripts disabled and lockable things
 * locked. The current mode's lists are left alone, so nothing is switched on here.
 */
namespace Verdane.Game.Combat;

/// <summary>Switches off or locks what belongs to the other game mode.</summary>
public sealed class GameModeObjectDisabler : Component
{
    internal List<SceneObject> rpgOnlyObjects = [];
    internal List<Component> rpgOnlyScripts = [];
    internal List<ILockActivate> rpgObjectsToLock = [];
    internal List<SceneObject> pvpOnlyObjects = [];
    internal List<Component> pvpOnlyScripts = [];
    internal List<ILockActivate> pvpObjectsToLock = [];

    protected override void OnStart()
    {
        var isPvp = RoomSettingsController.Instance.IsRoomPVP;
        foreach (var unwanted in isPvp ? rpgOnlyObjects : pvpOnlyObjects)
            unwanted.SetActive(false);
        foreach (var unwanted in isPvp ? rpgOnlyScripts : pvpOnlyScripts)
            unwanted.Enabled = false;
        foreach (var unwanted in isPvp ? rpgObjectsToLock : pvpObjectsToLock)
            unwanted.SetLockState(true);
    }
}
