namespace Verdane.Game.World;

/// <summary>The behaviour of an icon on a map. The placer keeps icons upright, and the pool shows and hides them.</summary>
public abstract class MapMarker : Component, ICustomMarker
{
    public Transform MarkerTransform => Transform;

    public virtual void Setup(Transform obj) { }

    public virtual void Adjust(Transform target) { }

    public void ChangeVisually(bool visible) => Log.Error($"ChangeVisually is not implemented in {GetType().Name}", this);
}
