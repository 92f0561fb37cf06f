namespace Verdane.Engine.Rendering;

/// <summary>
/// Looks along its object's forward direction, and draws to the window or to a texture in every frame while it is enabled.
/// Screen points are pixels from the bottom left, viewport points run from 0 to 1, and the Z of both is metres ahead of the camera.
/// </summary>
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";

    /// <inheritdoc cref="LeafClearance"/>
    public const float UsualLeafClearance = 1.3f;

    /// <summary>The enabled camera that is tagged as the main one, or else the first that draws to the window.</summary>
    public static Camera? Main => RenderWorld.Current.FindMainCamera();

    /// <summary>Vertical, in degrees, unless the picture is narrower than <see cref="LeastAspect"/>.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>
    /// A picture that is narrower for its height than this shows as much to the sides as if it were not, and more above and below. Others lose
    /// their sides.
    /// </summary>
    public float LeastAspect { get; set; }

    public float Near { get; set; } = 0.2f;

    public float Far { get; set; } = 600;

    /// <summary>
    /// How far the middle of the picture lies right of and above the camera's forward, in halves of the picture: for the view through
    /// a window or a mirror, which the eyes are seldom straight before.
    /// </summary>
    public Vector2 LensShift { get; set; }

    public LayerMask Layers { get; set; } = LayerMask.All;

    /// <summary>What still casts shadows though <see cref="Layers"/> leaves it out, such as the head that the camera sits in.</summary>
    public LayerMask UnseenShadows { get; set; } = LayerMask.None;

    /// <summary>For each layer, the distance beyond which it is not drawn; zero leaves it to <see cref="Far"/>.</summary>
    public float[] LayerDistances { get; } = new float[32];

    /// <summary>In degrees. What looks smaller than this is not drawn, unless it is only a few steps away.</summary>
    public float SmallestSight { get; set; }

    /// <summary>Layers with an angle of their own, <see cref="SmallestFind"/>: those of the things that there are to find.</summary>
    public LayerMask Finds { get; set; } = LayerMask.None;

    /// <inheritdoc cref="SmallestSight"/>
    public float SmallestFind { get; set; }

    /// <summary>How far away shadows are seen, if that is nearer than the quality level has it. Nearer ones are finer.</summary>
    public float ShadowDistance { get; set; } = float.PositiveInfinity;

    public Backdrop Backdrop { get; set; }

    public Color BackgroundColor { get; set; } = Color.Black;

    /// <summary>Cameras draw by rising order.</summary>
    public int Order { get; set; }

    /// <summary>Where it draws; null is the window.</summary>
    public CameraTexture? Target { get; set; }

    /// <summary>Replaces the world's atmosphere for this camera: studio light for icons, no fog for a map.</summary>
    public Atmosphere? Atmosphere { get; set; }

    /// <summary>The feet of someone who must stay in sight: <see cref="Material.CutAway"/> materials open up in front of them.</summary>
    public Transform? Focus { get; set; }

    /// <summary>The radius of that opening, in metres at the focus.</summary>
    public float FocusRadius { get; set; } = 4.5f;

    /// <summary>The feet of others for whom things open up too, as far as the opening reaches.</summary>
    public List<Transform> OthersInFocus { get; } = [];

    /// <summary>How near leaves come to a camera without a focus, which looks out of somebody's eyes, before they thin out.</summary>
    public float LeafClearance { get; set; } = UsualLeafClearance;

    public Vector2 PixelSize => Target is null ? Display.Size : new Vector2(Target.Width, Target.Height);

    public float Aspect => PixelSize.X / PixelSize.Y;

    public Matrix4x4 ViewMatrix =>
        Matrix4x4.CreateTranslation(-Transform.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation));

    /// <summary>From view space to a clip space whose depth runs from -1 to 1.</summary>
    public Matrix4x4 ProjectionMatrix
    {
        get
        {
            var half = HalfSizeAt(1);
            var depth = MathF.Max(Far - Near, 0.001f);
            var matrix = Matrix4x4.CreateScale(1 / half.X, 1 / half.Y, (Far + Near) / depth);
            matrix.M43 = -2 * Far * Near / depth;
            (matrix.M34, matrix.M44) = (1, 0);
            (matrix.M31, matrix.M32) = (-LensShift.X, -LensShift.Y);
            return matrix;
        }
    }

    /// <summary>Half the width and height of what it sees at a distance.</summary>
    public Vector2 HalfSizeAt(float distance) =>
        new Vector2(Aspect, 1) * (MathF.Max(1, LeastAspect / Aspect) * distance * MathF.Tan(float.DegreesToRadians(FieldOfView) / 2));

    /// <summary>How deep a point this far ahead lies in its picture, from 0 to 1.</summary>
    public float DepthAt(float distance)
    {
        var clip = Vector4.Transform(new Vector4(0, 0, distance, 1), ProjectionMatrix);
        return (clip.Z / clip.W + 1) / 2;
    }

    public Vector3 ToViewport(Vector3 worldPoint)
    {
        var local = Vector3.Transform(worldPoint - Transform.Position, Quaternion.Conjugate(Transform.Rotation));
        var half = HalfSizeAt(local.Z == 0 ? 1e-6f : local.Z);
        return new Vector3(0.5f + 0.5f * local.X / half.X, 0.5f + 0.5f * local.Y / half.Y, local.Z);
    }

    public Vector3 ToScreen(Vector3 worldPoint) => ToViewport(worldPoint) * new Vector3(PixelSize, 1);

    public Vector3 FromViewport(Vector3 point)
    {
        var offset = (new Vector2(point.X, point.Y) * 2 - Vector2.One) * HalfSizeAt(point.Z);
        return Transform.Position + Vector3.Transform(new Vector3(offset, point.Z), Transform.Rotation);
    }

    public Vector3 FromScreen(Vector3 point) => FromViewport(point / new Vector3(PixelSize, 1));

    /// <summary>The ray from the near plane through a pixel.</summary>
    public Ray RayThrough(Vector2 screenPoint)
    {
        var start = FromScreen(new Vector3(screenPoint, Near));
        return new Ray(start, (FromScreen(new Vector3(screenPoint, Near + 100)) - start).Normalized);
    }

    /// <summary>Whether any of a box may be in view.</summary>
    public bool Sees(Bounds box) => new Frustum(ViewMatrix * ProjectionMatrix).Touches(box);

    /// <summary>Draws one picture at once, even if the camera or its object is switched off. Headless it does nothing.</summary>
    public void DrawInto(CameraTexture texture)
    {
        var usual = Target;
        Target = texture;
        try
        {
            RenderWorld.Current.Device?.Draw(this);
        }
        finally
        {
            Target = usual;
        }
    }

    protected override void OnEnable() => RenderWorld.Current.Add(this);

    protected override void OnDisable() => RenderWorld.Current.Remove(this);
}
