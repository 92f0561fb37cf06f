using Verdane.Game.Development;

namespace Verdane.Content.Development;

/// <summary>The developer tools that a front-end has in its own way, or alone.</summary>
internal class DevFittings
{
    public virtual DevGunTools GunTools() => new();

    /// <summary>What shows and changes how fast the player gets about.</summary>
    public virtual IEnumerable<Component> SpeedTools(DevPlayerSpeed speed) =>
        [MovementPage.Steps("Times the usual", out speed.topDownMovementMultiplier, speed.speedOptions, DevMovementType.Running)];

    public virtual void AddPages(DevPanel panel) { }

    public virtual void AddToTestMap(SceneDraft scene) { }

    public virtual void AddToPlayer(PlayerDraft player) { }
}
