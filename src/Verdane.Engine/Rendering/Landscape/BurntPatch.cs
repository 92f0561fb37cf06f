namespace Verdane.Engine.Rendering;

/// <summary>Grass and bushes around its object are black and low. A view shows the few patches that are nearest to what it is about.</summary>
public sealed class BurntPatch : Component
{
    /// <summary>In metres; nothing is burnt at 0.</summary>
    public float Radius { get; set; }

    protected override void OnEnable() => RenderWorld.Current.BurntPatches.Add(this);

    protected override void OnDisable() => RenderWorld.Current.BurntPatches.Remove(this);
}
