namespace Verdane.Game.VrPlayer;

/// <summary>
/// Shows in a mirror what its player's eyes would see in it. Its camera stands where the eyes' own reflection does, behind the glass, and
/// looks through the glass as through a window. The glass is upright, and faces along this object's forward.
/// </summary>
[RunOrder(RunOrderAttribute.Late + 50)]
public sealed class VRMirrorRenderer : Component
{
    private const float NearestEyes = 0.1f;

    [Wired] internal Camera renderCam;
    [Wired] internal Material targetMaterial;

    /// <summary>Pictures of one shape, from fine to coarse. The coarsest that is as fine as the player's view is drawn.</summary>
    [Wired] internal CameraTexture[] textures;

    /// <summary>Metres across and high.</summary>
    internal Vector2 size;

    public bool IsMirrorEnabled
    {
        get;
        set => renderCam.Enabled = field = value;
    }

    public CameraTexture? MirrorTexture
    {
        get => renderCam.Target;
        set => targetMaterial.Texture = renderCam.Target = value;
    }

    /// <summary>Puts the camera where it belongs for this frame, or has it rest while nobody looks at the glass.</summary>
    public void RenderCamera()
    {
        if (Camera.Main is not { } eyes)
            return;

        var seen = Transform.Pose.Inverted * eyes.Transform.Position;
        var isLookedAt = seen.Z > 0 && eyes.Sees(Bounds.Around(Transform.Position, new Vector3(size.X, size.Y, size.X)));
        renderCam.Enabled = IsMirrorEnabled && isLookedAt;
        if (!isLookedAt)
            return;

        var distance = MathF.Max(seen.Z, NearestEyes);
        MirrorTexture = TextureFor(size.Y / 2 / eyes.HalfSizeAt(distance).Y * eyes.PixelSize.Y * Display.RenderScale);
        renderCam.Transform.Pose = Transform.Pose * new Pose(new Vector3(seen.X, seen.Y, -distance), Quaternion.Identity);
        renderCam.Near = distance;
        renderCam.FieldOfView = 2 * MathF.Atan2(size.Y / 2, distance) * Scalar.ToDegrees;
        renderCam.LensShift = new Vector2(-seen.X, -seen.Y) * 2 / size;
    }

    protected override void OnCreate() => MirrorTexture = textures[0];

    protected override void OnEnable() => IsMirrorEnabled = true;

    protected override void OnDisable() => IsMirrorEnabled = false;

    protected override void OnLateFrame() => RenderCamera();

    private CameraTexture TextureFor(float height)
    {
        var index = textures.Length - 1;
        while (index > 0 && textures[index].Height < height)
            index--;

        return textures[index];
    }
}
