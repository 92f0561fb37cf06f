using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A mat before the far shelf. On it, a closed hand only aims its beam, and a flick of the wrist has the tin leap into it.</summary>
internal static class YardCatching
{
    public static readonly Vector2 Spot = new(5.6f, -3.9f);

    private const float Radius = 1;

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
        var zone = place.AddPlayerZone(Radius);
        zone.OnTriggerEnterEvent.Wire(() => Catch(byFlick: true));
        zone.OnTriggerExitEvent.Wire(() => Catch(byFlick: false));
    }

    private static void Catch(bool byFlick)
    {
        if (PLMManager.Current?.PlayerController.OrNull() is not { LeftHand: { } left, RightHand: { } right })
            return;

        foreach (var reach in (PLMForceGrabber?[])[left.ForceGrabber, right.ForceGrabber])
        {
            reach?.GrabStyle = byFlick ? PLMForceGrabMode.GravityGloves : PLMForceGrabMode.ForcePull;
            reach?.RequiresFlick = byFlick;
        }
    }
}
