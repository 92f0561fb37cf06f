/*
 * Swaps the straight string mesh for a line with three points, from the top of the mesh through
 * the nock to its bottom, as soon as the nock leaves the middle. It runs late in the frame and
 * picks one of the two visuals anew each time.
 */
namespace Verdane.Game.VrWeapons;

/// <summary>Shows a drawn string as a line that runs through the hand.</summary>
public sealed class BowStringLine : Component
{
    private const float Slack = 0.01f;

    [Wired] internal Transform nock;
    [Wired] internal MeshVisual straight;
    [Wired] internal LineVisual drawn;

    protected override void OnLateFrame()
    {
        var bounds = straight.Mesh!.Bounds;
        var place = straight.Transform.ToLocalPoint(nock.Position);
        // Only X and Z are compared, because Y runs along the string and moving that way does not
        // bend it.
        var isDrawn = Vector2.Distance(place.XZ, bounds.Center.XZ) > Slack;
        (straight.Enabled, drawn.Enabled) = (!isDrawn, isDrawn);
        if (!isDrawn)
            return;
        drawn.PointCount = 3;
        drawn.Points[0] = straight.Transform.ToWorldPoint(bounds.Center with { Y = bounds.Max.Y });
        drawn.Points[1] = nock.Position;
        drawn.Points[2] = straight.Transform.ToWorldPoint(bounds.Center with { Y = bounds.Min.Y });
    }
}
