/*
 * Sets up a working mirror in the camp: a wooden frame with a collider, a pane, and a camera whose
 * picture is shown on the pane. Pane and VRMirrorRenderer share one material, and the renderer has
 * a texture for each fineness to draw into. The glass starts switched off, and a MirrorArea on the
 * root is given the player zone and the renderer.
 */
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A shaving mirror by the camp's washing line, large enough to see how one looks.</summary>
internal static class WashMirror
{
    private const float Width = 0.9f;
    private const float Height = 1.5f;
    private const float Middle = 1.15f;

    /// <summary>In pixels a metre, from what is seen of it at arm's length to what is seen from the other side of the fire.</summary>
    private static readonly int[] Finenesses = [640, 440, 300, 200];

    private const float Reach = 5;

    /// <summary>
    /// The origin is on the ground below the glass, whose surface is at depth 0. The pane reaches
    /// from 0.4 to 1.9, and the backing board ends 2.5 cm behind it, so the two don't flicker
    /// through each other.
    /// </summary>
    private static readonly Model Frame = new("Wash mirror", m =>
    {
        var wood = Palette.Wood;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            m.Box(0.09f, 2.1f, 0.09f, wood).At(side * (Width / 2 + 0.045f), 1.05f, -0.06f);
        m.Box(Width + 0.18f, 0.09f, 0.11f, wood.Tone(0.9f)).At(0, Middle + Height / 2 + 0.045f, -0.05f);
        m.Box(Width + 0.18f, 0.09f, 0.11f, wood.Tone(0.9f)).At(0, Middle - Height / 2 - 0.045f, -0.05f);
        m.Box(Width, Height, 0.03f, wood.Tone(0.7f)).At(0, Middle, -0.04f);
    });

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Wash mirror");
        root.Transform.Pose = new Pose(Island.OnGround(Places.Camp.Center + new Vector3(-12.4f, 0, 4.6f)), 150);
        root.Add(Frame);
        root.OnLayer(LayerType.WorldCollision).Add(new BoxCollider { Center = new(0, 1.05f, -0.06f), Size = new(Width + 0.18f, 2.1f, 0.12f) });

        var glass = root.Child("Glass").At(0, Middle, 0);
        var material = new Material { Name = "Mirror", IsLit = false, IsFogged = false };
        glass.Add(new MeshVisual(Pane(), material) { CastsShadows = false });
        // Unlike the headset's camera, this one doesn't leave out the LocalPlayer layer, so
        // players can see their own body.
        var camera = glass.Child("Reflection").Add(new Camera
        {
            Far = 60, Order = -1, SmallestSight = 0.8f, ShadowDistance = 12,
            Layers = ~LayersConverter.GetLayerMask(LayerType.AlwaysOnTopUI),
        });
        // Sizes follow the pane's proportions, so the picture isn't stretched: at 640 pixels a
        // metre the texture is 576 by 960.
        var mirror = glass.Add(new VRMirrorRenderer
        {
            renderCam = camera, targetMaterial = material, size = new(Width, Height),
            textures = [.. Finenesses.Select(pixels => new CameraTexture((int)(Width * pixels), (int)(Height * pixels)) { HasSmoothEdges = false })],
        });
        // Turns off the camera below it as well, which spares a second rendering of the scene.
        // MirrorArea therefore sits on the root, which stays active.
        glass.SetActive(false);
        root.Add(new MirrorArea { triggerEvents = root.AddPlayerZone(Reach), mirrorRenderer = mirror });
    }

    /// <summary>The camera behind it looks along its forward, so right stays right.</summary>
    private static Mesh Pane()
    {
        // Corners are counted from the middle of the pane. The vertical texture coordinate runs
        // downwards, 0 at the top edge and 1 at the bottom.
        var (x, y) = (Width / 2, Height / 2);
        return new Mesh
        {
            Name = "Mirror pane",
            Positions = [new(-x, -y, 0), new(x, -y, 0), new(x, y, 0), new(-x, y, 0)],
            Normals = [Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ],
            Uvs = [new(0, 1), new(1, 1), new(1, 0), new(0, 0)],
            Indices = [0, 1, 2, 0, 2, 3],
        };
    }
}
