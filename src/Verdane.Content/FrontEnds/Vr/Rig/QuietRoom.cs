/*
 * Builds the scene shown while a world loads, and separately the small sphere for short waits. Add
 * puts a painted dome, a sun and an island round a tracked rig far below the world, with a camera
 * that sees only the waiting layer, and gives room, head and loading screen to a
 * LoadingRigController. Dome makes sky, sea and stars as a single mesh coloured by its vertices,
 * so it needs no texture.
 */
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Where a player waits for a world: out at sea in the evening, with the island ahead.</summary>
internal static class QuietRoom
{
    private const int Across = 48;
    private const float Radius = 60;
    private const float EyeHeight = 1.6f;
    private const int StarCount = 260;
    private const float IslandScale = 0.045f;

    /// <summary>Brings the shore up to the horizon.</summary>
    private const float Freeboard = 2.3f;

    /// <summary>In degrees above the horizon, which is a sharp line.</summary>
    private static readonly float[] Bands = [90, 70, 55, 45, 38, 32, 27, 22, 18, 14, 10, 6, 3, 0, -0.05f, -4, -8, -13, -20, -28, -40, -60, -90];

    /// <summary>Far below whatever may be loaded meanwhile.</summary>
    private static readonly Vector3 Place = Vector3.Down * 2000;

    /// <summary>Worn round the head for a moment, for which nobody is sent out to sea.</summary>
    private static readonly Model Sphere = new(
        "Loading sphere",
        m => m.Blob(0.4f, Color.Black, roughness: 0, detail: 1),
        new Material { IsLit = false, IsFogged = false, IsDoubleSided = true });

    /// <summary>
    /// Double-sided because the dome is looked at from within.
    /// </summary>
    private static readonly Material Air = new() { Name = "Evening air", IsLit = false, IsDoubleSided = true };

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Quiet room");
        var room = root.Child("Room").At(Place);
        room.Child("Air").At(0, EyeHeight, 0).Add(new MeshVisual(Dome(), Air) { CastsShadows = false });
        // Depth decides what covers what: the sun at 54 is behind the island at 48, and both are
        // in front of the dome at 60.
        room.Child("Sun").At(-224 * IslandScale, EyeHeight + 50 * IslandScale, Radius * 0.9f)
            .WorldPanel(IslandScale, Ui.Area(Ui.Glow(Color.Hex(0xFFC27A, 0.55f), 560).Floating(), Ui.Circle(Color.Hex(0xFFE3B0), 84).Floating()));
        room.Child("Island").At(0, EyeHeight + Freeboard, Radius * 0.8f)
            .WorldPanel(IslandScale, Ui.Picture(Skyline.Picture).Sized(Skyline.Size.X, Skyline.Size.Y).Do(Stand));

        var rig = new TrackedRig(room);
        // Sees nothing but the waiting layer, so whatever is added to the room must be on that
        // layer to show up.
        var eye = HeadsetCamera.AddEye(rig.Head);
        (eye.Layers, eye.Order, eye.Backdrop) = (LayerMask.Of(VrLayers.Waiting), 100, Backdrop.Color);
        // Fog begins at 1000, far beyond the dome's radius of 60, so it never tints the room.
        eye.Atmosphere = new Atmosphere { FogStart = 1000, FogEnd = 2000 };
        WindowBoard.Add(room, rig.Head.Transform, order: 1);
        var screen = LoadingScreens.Add(root.Child("Screen"));
        room.OnLayer(VrLayers.Waiting);
        root.Add(new LoadingRigController { rigParent = room, head = rig.Head.Transform, loadingScreenController = screen });
    }

    /// <summary>
    /// The sphere starts inactive and is handed to the popup's controller, which sits on the popup
    /// itself and so isn't switched off with it.
    /// </summary>
    public static void AddPopup(SceneObject popup)
    {
        var sphere = popup.Child("Sphere").Inactive();
        sphere.Add(Sphere).CastsShadows = false;
        popup.Add(new VRLoadingScreenController { sphere = sphere.Add(new LoadingSphereController { sphere = sphere.Transform }) });
    }

    /// <summary>
    /// Moves the pivot to the waterline, so the height given to the island is that of its shore and
    /// not of the picture's middle.
    /// </summary>
    private static void Stand(Image island) => island.Rect.Pivot = new Vector2(0.5f, Skyline.Waterline);

    private static Mesh Dome()
    {
        var positions = new List<Vector3>();
        var colors = new List<Color>();
        var indices = new List<int>();
        // Colours blend between neighbouring bands. The strip from 0 to -0.05 degrees is so thin
        // that sky and sea meet in a line instead of a gradient.
        foreach (var pitch in Bands)
        {
            // One column more than Across: the last, at 360 degrees, lies on the first, so the
            // seam closes without indices that wrap round.
            for (var column = 0; column <= Across; column++)
            {
                var yaw = column * 360f / Across;
                positions.Add(At(yaw, pitch, Radius));
                colors.Add(Artwork.EveningAt(yaw, pitch));
            }
        }

        for (var row = 0; row < Bands.Length - 1; row++)
        {
            for (var column = 0; column < Across; column++)
            {
                // A row is 49 vertices long, so the first quad joins 0 and 1 to 49 and 50. At the
                // poles a row shrinks to a point and half of its triangles are empty, which does
                // no harm.
                var (above, below) = (row * (Across + 1) + column, (row + 1) * (Across + 1) + column);
                indices.AddRange([above, above + 1, below, below, above + 1, below + 1]);
            }
        }

        for (var star = 1; star <= StarCount; star++)
            AddStar(star);
        return new Mesh { Positions = [.. positions], Colors = [.. colors], Indices = [.. indices] };

        // Strewn by two irrational steps, which never line up. The lower ones are lost in the afterglow.
        void AddStar(int number)
        {
            // The remainder after dividing by 1 is spread over 360 degrees of yaw and over pitches
            // from 16 to below 82. Star 1 lands at about 222.5 and 43.3.
            var (yaw, pitch) = (number * 0.618034f % 1 * 360, 16 + number * number * 0.414214f % 1 * 66);
            var size = 0.06f + number % 4 * 0.02f;
            var color = Color.Mix(Artwork.EveningAt(yaw, pitch), Color.White, Scalar.Smooth(12, 45, pitch) * 0.9f);
            var first = positions.Count;
            foreach (var (across, up) in (ReadOnlySpan<(float, float)>)[(-size, 0), (0, size), (size, 0), (0, -size)])
            {
                // Circles of yaw shrink towards the zenith, so the width is divided by the cosine:
                // at 60 degrees it doubles. Staying below 82 keeps the divisor well away from
                // zero. At 0.98 of the radius the star is in front of the dome.
                positions.Add(At(yaw + across / MathF.Cos(pitch * Scalar.ToRadians), pitch + up, Radius * 0.98f));
                colors.Add(color);
            }

            indices.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        }
    }

    /// <summary>
    /// Pitch is negated so that positive angles point above the horizon, as Bands counts them.
    /// </summary>
    private static Vector3 At(float yaw, float pitch, float distance) => Quaternion.FromEuler(-pitch, yaw, 0) * Vector3.Forward * distance;
}
