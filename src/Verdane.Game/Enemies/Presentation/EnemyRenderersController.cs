/*
 * On every fourth frame, measures the distance to the main camera and switches the meshes that
 * were collected at creation. Which limit counts depends on the present state, so an enemy near
 * the border does not flicker.
 */
namespace Verdane.Game.Enemies;

/// <summary>Stops drawing an enemy that is far from the camera.</summary>
public sealed class EnemyRenderersController : Component
{
    private const int FramesIntervalToCheckDistance = 4;

    internal float distanceToEnable = 25;
    internal float distanceToDisable = 30;

    private List<MeshVisual> visuals = [];
    private bool areRenderersEnabled = true;
    private int frames;

    protected override void OnCreate() => visuals = Object.GetAllInChildren<MeshVisual>(includeInactive: true);

    protected override void OnFrame()
    {
        if (++frames % FramesIntervalToCheckDistance != 0 || Camera.Main is not { } camera)
            return;

        var distance = Vector3.Distance(camera.Transform.Position, Transform.Position);
        // With the defaults, at a distance of 27 a drawn enemy stays drawn and a hidden one stays
        // hidden.
        if (areRenderersEnabled ? distance <= distanceToDisable : distance >= distanceToEnable)
            return;

        areRenderersEnabled = !areRenderersEnabled;
        foreach (var visual in visuals)
            visual.Enabled = areRenderersEnabled;
    }
}
