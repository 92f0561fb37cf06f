namespace Verdane.Game.Combat;

/// <summary>A mark that sticks to what was hit until its pool needs it again.</summary>
public class Decal : Component
{
    public const float MinNormalOffset = 0.001f;
    public const float MaxNormalOffset = 0.01f;

    public readonly WiredEvent OnDisplay = new();

    [Wired] internal SceneObject decalObject;
    internal bool shouldBeScaled = true;

    /// <summary>Faces where the hit came from, and not away from the surface.</summary>
    internal bool shouldFaceOriginDirection;

    private Collider? surface;
    private Pose onSurface;

    /// <summary>Where what left it was going.</summary>
    public Vector3 Way { get; private set; }

    /// <summary>The whole thing that was hit, where that can move.</summary>
    public SceneObject? Struck => surface?.Body?.Object ?? surface?.Object;

    public void Display(Collider otherCollider, Vector3 point, Vector3 normal, Vector3 direction, float scale)
    {
        var rotation = shouldFaceOriginDirection
            ? Quaternion.Look(-direction)
            : Quaternion.AroundAxis(normal, Rng.Range(0, 360)) * Quaternion.Look(normal);
        Transform.Pose = new Pose(point - direction * Rng.Range(MinNormalOffset, MaxNormalOffset), rotation);
        Way = direction.Normalized;

        // It follows the surface and does not become its child, which would end with it, or return with it from a pool.
        surface = otherCollider;
        onSurface = otherCollider.Transform.Pose.Inverted * Transform.Pose;
        if (shouldBeScaled)
            decalObject.Transform.LocalScale = new Vector3(scale);
        Enable(true);
        OnDisplay.Raise();
    }

    public virtual void Enable(bool toEnable) => Object.SetActive(toEnable);

    protected override void OnLateFrame()
    {
        if (!surface.Exists() || !surface.Object.IsActiveInHierarchy)
            Enable(false);
        else if (!surface.IsStatic)
            Transform.Pose = surface.Transform.Pose * onSurface;
    }
}
