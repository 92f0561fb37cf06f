using Verdane.Content.FrontEnds.Vr;

namespace Verdane.Development;

/// <summary>The developer tools that a front-end has in its own way, or alone.</summary>
internal class DevFittings
{
    public static DevFittings Of(FrontEnd frontEnd) => frontEnd is VrFrontEnd ? new VrDevFittings() : new DevFittings();

    public virtual DevGunTools GunTools() => new();

    /// <summary>What shows and changes how fast the player gets about.</summary>
    public virtual IEnumerable<Component> SpeedTools(DevPlayerSpeed speed) =>
        [MovementPage.Steps("Times the usual", out speed.topDownMovementMultiplier, speed.speedOptions, DevMovementType.Running)];

    /// <summary>Walks across the test map that are the same on every run.</summary>
    public virtual StackLayout? Walks(SceneDraft scene, PerformanceMetricController recording) => null;

    public virtual void AddPages(DevPanel panel) { }

    public virtual void AddToTestMap(SceneDraft scene) { }

    public virtual void AddToPlayer(PlayerDraft player) { }
}
