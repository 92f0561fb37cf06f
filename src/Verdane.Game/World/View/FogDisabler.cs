namespace Verdane.Game.World;

/// <summary>Switches the fog one way while it is enabled, and the other way afterwards.</summary>
public sealed class FogDisabler : Component
{
    public bool EnableOnEnable { get; init; }

    protected override void OnEnable() => Atmosphere.Current.HasFog = EnableOnEnable;

    protected override void OnDisable() => Atmosphere.Current.HasFog = !EnableOnEnable;
}
