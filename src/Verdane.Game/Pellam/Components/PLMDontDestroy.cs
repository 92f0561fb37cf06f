/*
 * Asks, on creation, for its object to be kept across scenes.
 */
namespace Verdane.Game.Pellam;

/// <summary>Outlives its scene.</summary>
public class PLMDontDestroy : Component
{
    protected override void OnCreate() => Object.KeepAcrossScenes();
}
