/*
 * Gives a campfire page access to its window; Initialize must run before CampfireViewController is
 * used, which is null until then.
 */
namespace Verdane.Game.Hud;

/// <summary>One page of the campfire's window.</summary>
public abstract class CampfireView : Component
{
    protected CampfireViewController CampfireViewController { get; private set; } = null!;

    public virtual void Initialize(CampfireViewController campfireViewController) => CampfireViewController = campfireViewController;
}
