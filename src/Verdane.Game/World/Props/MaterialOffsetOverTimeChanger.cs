/*
 * Adds offsetSpeed times the step length to the texture offset each physics step, on a material
 * fetched once and kept.
 */
namespace Verdane.Game.World;

/// <summary>Scrolls a visual's texture.</summary>
public sealed class MaterialOffsetOverTimeChanger : Component
{
    [Wired] internal Visual mainRenderer;
    internal Vector2 offsetSpeed;

    private Material? material;

    protected override void OnPhysicsStep() => (material ??= mainRenderer.OwnMaterial()).TextureOffset += offsetSpeed * Time.PhysicsStep;
}
