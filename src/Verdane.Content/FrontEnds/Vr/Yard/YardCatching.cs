using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A mat before the far shelf. On it, a closed hand only aims its beam, and a flick of the wrist has the tin leap into it.</summary>
internal static class YardCatching
{
    public static readonly Vector2 Spot = new(5.6f, -3.9f);

    private const float Radius = 1;
    private const float Distance = 7;

    /// <summary>Narrow enough to tell one tin from the next.</summary>
    private const float Width = 0.3f;

    private static readonly Model Mat = new("Yard catching mat", m =>
    {
        // Thick enough for ground that is not quite level.
        m.Pipe(Radius, Radius - 0.08f, 0.12f, Palette.Rope, 24);
        m.Pipe(Radius * 0.6f, Radius * 0.6f - 0.06f, 0.12f, Palette.Orange, 20);
        m.Face(Palette.Orange, new(0, 0.12f, 0.84f), new(0.14f, 0.12f, 0.66f), new(-0.14f, 0.12f, 0.66f));

        // For who looks at the shelf.
        string[] steps = ["AIM", "GRIP", "FLICK"];
        for (var step = 0; step < steps.Length; step++)
            m.Text(steps[step], 0.17f, Palette.Cream).Turn(x: -90).Turn(y: 180).At(0, 0.115f, 0.27f - step * 0.24f);
        m.All.At(0, -0.06f, 0);
    });

    public static void Add(SceneObject place)
    {
        place.Add(Mat).CastsShadows = false;
        place.Add(new CatchingSpot { left = AddGrabber(place, "Left"), right = AddGrabber(place, "Right"), radius = Radius });
    }

    private static PLMForceGrabber AddGrabber(SceneObject place, string side)
    {
        var root = place.Child($"{side} catch").Inactive().OnLayer(LayerType.PlayerSensor);
        root.Add(new BoxCollider { Center = new(0, 0, Distance / 2), Size = new(Width, Width, Distance), IsTrigger = true });
        var beam = root.Child("Beam");
        return root.Add(new PLMForceGrabber
        {
            GrabStyle = PLMForceGrabMode.GravityGloves,
            RequiresFlick = true,
            ForceTime = 0.8f,
            GrabIndicator = HandSigns.AddRing(root, size: 2.5f),
            Laser = beam.Add(new PLMForceGrabberLaser
            {
                Line = beam.Add(new LineVisual
                {
                    Material = Legs.Light, StartWidth = 0.006f, EndWidth = 0.04f, StartColor = Theme.Gold, EndColor = Theme.Gold,
                }),
            }),
            GrabBag = root.Add(new PLMForceGrabberBag
            {
                RayCastOrigin = root.Transform, LayerMask = VrLayers.Graspable, MaxDistanceAllowed = Distance,
                plmSortMode = PLMSortMode.Distance,
            }),
        });
    }
}
