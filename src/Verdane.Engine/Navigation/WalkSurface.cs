namespace Verdane.Engine.Navigation;

/// <summary>Puts a baked mesh to use. Of several, the one enabled last counts.</summary>
public sealed class WalkSurface(WalkMesh mesh) : Component
{
    public WalkMesh Mesh => mesh;

    protected override void OnEnable() => WalkWorld.Current.Add(this);

    protected override void OnDisable() => WalkWorld.Current.Remove(this);
}
