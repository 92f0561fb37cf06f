/*
 * Two kinds of collider are made from the plan: a box for each solid mark in the scenery, and a
 * closed ring of tall walls along the wading limit. The ring is found by probing the ground's
 * depth along evenly spaced bearings and joining neighbouring points.
 */
namespace Verdane.Content.Scenes;

/// <summary>Makes the island solid.</summary>
internal static class IslandColliders
{
    private const float DeepestWade = 0.9f;
    private const int BoundaryWalls = 240;

    public static void AddScenery(SceneObject parent, Scenery scenery)
    {
        parent.OnLayer(LayerType.WorldCollision);
        foreach (var solid in scenery.MarksNamed(Mark.Solid))
            parent.Child("Solid", solid).Add(new BoxCollider { Size = solid.Size });
    }

    /// <summary>An unseen wall around the coast, where the sea gets too deep to wade. Only players meet it.</summary>
    public static void AddBoundary(SceneObject parent, Ground ground)
    {
        parent.OnLayer(LayerType.CollideOnlyWithPlayer);
        // With 240 walls the bearings are 1.5 degrees apart.
        var posts = Enumerable.Range(0, BoundaryWalls).Select(i => WadingLimit(ground, 360f * i / BoundaryWalls)).ToArray();
        for (var i = 0; i < posts.Length; i++)
        {
            // The remainder joins the last post to the first, which closes the ring.
            var (from, to) = (posts[i], posts[(i + 1) % posts.Length]);
            var wall = parent.Child("Boundary").At(new Pose((from + to) / 2, (to - from).Yaw)).Tagged(GameTags.MapCollider);
            // Centred 25 up and 60 high, a wall spans from 5 below sea level to 55 above. The
            // extra 1 in length makes neighbours overlap at the corners.
            wall.Add(new BoxCollider { Size = new Vector3(1, 60, Vector3.Distance(from, to) + 1), Center = Vector3.Up * 25 });
        }
    }

    private static Vector3 WadingLimit(Ground ground, float bearing)
    {
        // Walks inwards from the edge in steps of 0.5 and stops at the first spot no deeper than
        // the limit. Coming from outside, it finds the outer shore and never gets as far as inland
        // water.
        var outwards = Vector2.UnitY.Rotated(bearing);
        var reach = Ground.HalfSize;
        while (ground.DepthAt(outwards * reach) > DeepestWade)
            reach -= 0.5f;
        return (outwards * reach).OnGround(Island.SeaLevel);
    }
}
