namespace Verdane.Game.VrPlayer;

/// <summary>Has a mirror reflect only while its player is near enough to look into it.</summary>
public sealed class MirrorArea : Component
{
    [Wired] internal TriggerEvents triggerEvents;
    [Wired] internal VRMirrorRenderer mirrorRenderer;

    protected override void OnCreate()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange += SwitchOff;
        triggerEvents.onTriggerEnter += _ => mirrorRenderer.Object.SetActive(true);
        triggerEvents.onTriggerExit += _ => SwitchOff();
    }

    protected override void OnDestroy() => PlayerIdentity.OnLocalPlayerInstanceChange -= SwitchOff;

    private void SwitchOff() => mirrorRenderer.Object.SetActive(false);
}
