namespace Verdane.Game.TopDown;

/// <summary>Tells the local player where the fire is when they come near.</summary>
public sealed class TopDownCampfireBakingTargetSetter : Component
{
    [Wired] internal Transform fire;
    [Wired] internal TriggerEvents triggerEvents;

    protected override void OnCreate() => triggerEvents.onTriggerEnter += SetTarget;

    private void SetTarget(Collider collider) =>
        collider.GetInParents<TopDownPlayerController>()?.BakingController.SetCurrentBakingTarget(fire.Position);
}
