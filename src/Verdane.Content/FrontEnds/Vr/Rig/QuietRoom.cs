using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Where a player waits for a world: out at sea in the evening, with the island ahead.</summary>
internal static class QuietRoom
{
    private const int Across = 48;
    private const int Up = 32;
    private const float Radius = 60;
    private const float EyeHeight = 1.6f;

    /// <summary>Far below whatever may be loaded meanwhile.</summary>
    private static readonly Vector3 Place = Vector3.Down * 2000;

    /// <summary>Worn round the head for a moment, for which nobody is sent out to sea.</summary>
    private static readonly Model Sphere = new(
        "Loading sphere",
        m => m.Blob(0.4f, Color.Black, roughness: 0, detail: 1),
        new Material { IsLit = false, IsFogged = false, IsDoubleSided = true });

    private static readonly Material Air = new() { Name = "Evening air", IsLit = false, IsDoubleSided = true };

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Quiet room");
        var room = root.Child("Room").At(Place);
        room.Child("Air").At(0, EyeHeight, 0).Add(new MeshVisual(Dome(), Air) { CastsShadows = false });
        room.Child("Island").At(0, EyeHeight - 1.2f, Radius * 0.8f)
            .WorldPanel(0.035f, Ui.Picture(Skyline.Picture).Sized(Skyline.Size.X, Skyline.Size.Y).Do(Stand));

        var rig = new TrackedRig(room);
        var eye = HeadsetCamera.AddEye(rig.Head);
        (eye.Layers, eye.Order, eye.Backdrop) = (LayerMask.Of(VrLayers.Waiting), 100, Backdrop.Color);
        eye.Atmosphere = new Atmosphere { FogStart = 1000, FogEnd = 2000 };
        WindowBoard.Add(room, rig.Head.Transform, order: 1);
        var screen = LoadingScreens.Add(root.Child("Screen"));
        room.OnLayer(VrLayers.Waiting);
        root.Add(new LoadingRigController { rigParent = room, head = rig.Head.Transform, loadingScreenController = screen });
    }

    public static void AddPopup(SceneObject popup)
    {
        var sphere = popup.Child("Sphere").Inactive();
        sphere.Add(Sphere).CastsShadows = false;
        popup.Add(new VRLoadingScreenController { sphere = sphere.Add(new LoadingSphereController { sphere = sphere.Transform }) });
    }

    private static void Stand(Image island) => island.Rect.Pivot = new Vector2(0.5f, Skyline.Waterline);

    private static Mesh Dome()
    {
        var corners = Enumerable.Range(0, (Across + 1) * (Up + 1))
            .Select(index => (Yaw: index % (Across + 1) * 360f / Across, Pitch: 90 - index / (Across + 1) * 180f / Up)).ToArray();
        return new Mesh
        {
            Positions = [.. corners.Select(corner => Quaternion.FromEuler(-corner.Pitch, corner.Yaw, 0) * Vector3.Forward * Radius)],
            Colors = [.. corners.Select(corner => Artwork.EveningAt(corner.Yaw, corner.Pitch))],
            Indices = [.. Enumerable.Range(0, Up).SelectMany(row => Enumerable.Range(0, Across).SelectMany(column =>
            {
                var (above, below) = (row * (Across + 1) + column, (row + 1) * (Across + 1) + column);
                return (int[])[above, above + 1, below, below, above + 1, below + 1];
            }))],
        };
    }
}
