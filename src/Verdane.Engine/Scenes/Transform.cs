/*
 * Stores a local pose and scale and derives the world matrix and rotation from them on demand.
 * World setters convert to local values, and a local change calls Invalidate, which marks this
 * transform and its listed children stale and tells watchers. Reading Matrix, Rotation or Version
 * calls Recompute when stale, which brings the parents up to date first and lists this transform
 * with its parent. A living child with fresh values therefore has a fresh parent that lists it,
 * and new code must keep that true.
 */
using System.Runtime.CompilerServices;

namespace Verdane.Engine.Scenes;

/// <summary>An object's pose and scale. World values are worked out when read and kept until something above moves.</summary>
public sealed class Transform : IDestructible
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 matrix;
    private Quaternion rotation;
    private uint version;
    private bool isStale = true;
    private List<ITransformWatcher>? watchers;

    // The children that have worked out their world values since this one last moved. Only they need telling when it moves again.
    private Transform? firstFresh;
    /// <summary>
    /// Next sibling in the parent's list. Null also marks the last entry, so isListed is what tells
    /// whether this one is in the list.
    /// </summary>
    private Transform? nextFresh;
    private bool isListed;

    internal Transform(SceneObject owner, Transform? parent) => (Object, Parent) = (owner, parent);

    public SceneObject Object { get; }

    public Transform? Parent { get; private set; }

    public bool IsDestroyed { get; internal set; }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set => SetLocal(value, localRotation);
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set => SetLocal(localPosition, value);
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (value == localScale || !Finite.Accepts(value, "scale", Object))
                return;
            localScale = value;
            OwnChangeWatcher?.NoteChange();
            Invalidate();
        }
    }

    public Vector3 LocalEuler
    {
        get => localRotation.Euler;
        set => LocalRotation = Quaternion.FromEuler(value);
    }

    public Vector3 Position
    {
        get => Matrix.Translation;
        set => LocalPosition = Parent?.ToLocalPoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get
        {
            if (isStale)
                Recompute();
            return rotation;
        }
        // World is parent times local, so the parent's inverse goes on the left. Normalizing keeps
        // rounding errors from building up.
        set => LocalRotation = (Parent is { } parent ? parent.Rotation.Inverted * value : value).Normalized;
    }

    public Vector3 Euler
    {
        get => Rotation.Euler;
        set => Rotation = Quaternion.FromEuler(value);
    }

    public Pose Pose
    {
        get => new(Position, Rotation);
        set => (Position, Rotation) = (value.Position, value.Rotation);
    }

    public Pose LocalPose
    {
        get => new(localPosition, localRotation);
        set => SetLocal(value.Position, value.Rotation);
    }

    /// <summary>Exact unless a turned child of an unevenly scaled parent is sheared.</summary>
    public Vector3 WorldScale
    {
        get => localScale * (Parent?.WorldScale ?? Vector3.One);
        set => LocalScale = Unscale(value, Parent?.WorldScale ?? Vector3.One);
    }

    public Vector3 Forward
    {
        get => Rotation * Vector3.UnitZ;
        set => Rotation = Quaternion.Look(value);
    }

    public Vector3 Right => Rotation * Vector3.UnitX;

    public Vector3 Up => Rotation * Vector3.UnitY;

    /// <summary>Local to world, for row vectors.</summary>
    public ref readonly Matrix4x4 Matrix
    {
        get
        {
            if (isStale)
                Recompute();
            return ref matrix;
        }
    }

    /// <summary>Changes whenever the world matrix does.</summary>
    public uint Version
    {
        // Recompute does the counting, so two moves with no world read between them raise this by
        // one.
        get
        {
            if (isStale)
                Recompute();
            return version;
        }
    }

    /// <summary>
    /// Told of changes to the local values only, not when something above moves the object.
    /// </summary>
    internal IOwnChangeWatcher? OwnChangeWatcher { get; set; }

    /// <summary>While set, this is measured from the world, and nothing above the object moves it. Switching it moves nothing.</summary>
    internal bool IsDetached
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            // Read while Parent is still the old one. Relink then picks the new parent by the flag
            // set above, and the setters work out local values against it.
            var (pose, scale) = (Pose, WorldScale);
            Relink(Object.Parent?.Transform);
            (Pose, WorldScale) = (pose, scale);
        }
    }

    /// <summary>Local to parent.</summary>
    internal Matrix4x4 LocalMatrix
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            var local = Matrix4x4.CreateFromQuaternion(localRotation);
            return Matrix4x4.Create(local.X * localScale.X, local.Y * localScale.Y, local.Z * localScale.Z, new Vector4(localPosition, 1));
        }
    }

    public void SetLocal(Vector3 position, Quaternion turn)
    {
        // NaN or infinity in any component carries into the sum, so one number checks both values.
        if ((position == localPosition && turn == localRotation) || !Finite.Accepts(position.LengthSquared() + turn.LengthSquared(), "pose", Object))
            return;
        localPosition = position;
        localRotation = turn;
        OwnChangeWatcher?.NoteChange();
        Invalidate();
    }

    public void LookAt(Vector3 point) => LookAt(point, Vector3.UnitY);

    public void LookAt(Vector3 point, Vector3 up)
    {
        var direction = (point - Position).Normalized;
        if (direction != Vector3.Zero)
            Rotation = Quaternion.Look(direction, up);
    }

    /// <summary>Turns by Euler degrees about the object's own axes.</summary>
    public void Turn(Vector3 euler) => LocalRotation = (localRotation * Quaternion.FromEuler(euler)).Normalized;

    public void TurnAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Quaternion.AroundAxis(axis, degrees);
        // The offset from the point is turned and added back: half a turn about Y at the origin
        // takes (1, 0, 0) to (-1, 0, 0).
        Pose = new Pose(point + turn * (Position - point), turn * Rotation);
    }

    public Vector3 ToWorldPoint(Vector3 point) => Vector3.Transform(point, Matrix);

    public Vector3 ToWorldDirection(Vector3 direction) => Rotation * direction;

    /// <summary>
    /// The ancestors undo their part first, then this one undoes move, turn and scale in that
    /// order. Without parent or turn, at position 10 and scale 2, world 14 becomes 2.
    /// </summary>
    public Vector3 ToLocalPoint(Vector3 point) =>
        Unscale(localRotation.Inverted * ((Parent?.ToLocalPoint(point) ?? point) - localPosition), localScale);

    public Vector3 ToLocalDirection(Vector3 direction) => Rotation.Inverted * direction;

    /// <summary>Tells the watcher whenever this or anything above it moves, turns, scales or is re-parented.</summary>
    public void Watch(ITransformWatcher watcher)
    {
        (watchers ??= []).Add(watcher);
        // Invalidate says nothing for a transform that is already stale, so this one must be fresh
        // for its next move to be reported.
        if (isStale)
            Recompute();
    }

    public void Unwatch(ITransformWatcher watcher) => watchers?.Remove(watcher);

    public override string ToString() => Object.ToString();

    internal void Relink(Transform? parent)
    {
        // Must come before Parent changes, as it searches the old parent's list.
        Unlist();
        Parent = IsDetached ? null : parent;
        Invalidate();
    }

    /// <summary>Has the parent forget this child.</summary>
    internal void Unlist()
    {
        if (!isListed)
            return;

        // The reference stands for the parent's head link or a sibling's next link, so both are
        // cut the same way: in A, B, C, removing B points A at C.
        ref var link = ref Parent!.firstFresh;
        while (link != this)
            link = ref link!.nextFresh;
        (link, nextFresh, isListed) = (nextFresh, null, false);
    }

    /// <summary>The children of a stale transform are always stale too, so marking can stop there.</summary>
    private void Invalidate()
    {
        if (isStale)
            return;
        isStale = true;
        if (watchers is not null)
        {
            // One call per change from fresh to stale; the next comes only after the world values
            // are worked out again. TransformMoved must not add or remove watchers here, since
            // changing a list inside its foreach throws.
            foreach (var watcher in watchers)
                watcher.TransformMoved();
        }

        while (firstFresh is { } child)
        {
            (firstFresh, child.nextFresh, child.isListed) = (child.nextFresh, null, false);
            child.Invalidate();
        }
    }

    private void Recompute()
    {
        var local = LocalMatrix;
        var parent = Parent;
        // The Matrix getter refreshes a stale parent, and the next line reads the parent's plain
        // rotation field, so this order matters.
        matrix = parent is null ? local : local * parent.Matrix;
        rotation = parent is null ? localRotation : parent.rotation * localRotation;
        version++;
        isStale = false;
        if (parent is not null && !isListed && !IsDestroyed)
            (nextFresh, parent.firstFresh, isListed) = (parent.firstFresh, this, true);
    }

    /// <summary>
    /// A zero scale gives 0 instead of dividing: (6, 5, 4) by (2, 0, 4) is (3, 0, 1).
    /// </summary>
    private static Vector3 Unscale(Vector3 value, Vector3 scale) =>
        new(scale.X == 0 ? 0 : value.X / scale.X, scale.Y == 0 ? 0 : value.Y / scale.Y, scale.Z == 0 ? 0 : value.Z / scale.Z);
}
