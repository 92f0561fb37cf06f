/*
 * Switches a sign by the trigger around it. Entering stores the player's buff receiver and enables
 * the component, whose OnFrame then shows the sign only while there are active buffs and no
 * campfire rest. Leaving clears the receiver, hides the sign and disables the component.
 */
namespace Verdane.Game.Hud;

/// <summary>A sign over a resting place, shown to a nearby player who has effects to sleep off.</summary>
public sealed class FloatingTextController : Component
{
    [Wired] internal LocalPlayerTriggerEvents triggerDelegate;
    [Wired] internal Transform textObj;
    internal RotateToMainCamera? rotateToMainCamera;

    private PlayerBuffsEffectReceiver? playerBuffs;

    public void SetActivity(bool active)
    {
        textObj.Object.SetActive(active);
        rotateToMainCamera?.Enabled = active;
    }

    protected override void OnCreate()
    {
        triggerDelegate.onTriggerEnter += OnPlayerEnter;
        triggerDelegate.onTriggerExit += OnPlayerExit;
        SetActivity(false);
    }

    protected override void OnFrame()
    {
        if (playerBuffs is not null)
            SetActivity(playerBuffs.HasActiveBuffs && !playerBuffs.IsCampfireResting);
    }

    private void OnPlayerEnter(Collider player)
    {
        playerBuffs = player.GetInParents<PlayerBuffsEffectReceiver>();
        // Shown at once; the next frame hides it again if the player has nothing to sleep off.
        SetActivity(true);
        Enabled = true;
    }

    private void OnPlayerExit(Collider player)
    {
        playerBuffs = null;
        SetActivity(false);
        Enabled = false;
    }
}
