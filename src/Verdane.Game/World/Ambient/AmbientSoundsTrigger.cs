namespace Verdane.Game.World;

/// <summary>
/// A zone with ambient layers of its own. It goes by the local player, whom its trigger singles out: a top-down camera is too far
/// above the ground to be in any zone.
/// </summary>
public sealed class AmbientSoundsTrigger : Component
{
    [Wired] internal LocalPlayerTriggerEvents triggerEvents;
    internal List<SpatialTiedAmbientType> spatialTiedAmbientTypes = [];
    internal AmbientArea area;

    protected override void OnStart()
    {
        triggerEvents.onTriggerEnter += OnEntered;
        triggerEvents.onTriggerExit += OnLeft;
    }

    private void OnEntered(Collider player) => AmbientSoundsController.Current?.Play(area, spatialTiedAmbientTypes);

    private void OnLeft(Collider player) => AmbientSoundsController.Current?.Stop(area);
}
