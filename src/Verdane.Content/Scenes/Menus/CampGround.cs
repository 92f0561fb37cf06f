namespace Verdane.Content.Scenes;

/// <summary>What makes the menu's camp a place to walk about in.</summary>
internal static class CampGround
{
    private const float Reach = 8;
    private const float WallHeight = 4;

    private static readonly Vector3 HearthSize = new(1, 0.9f, 1);

    /// <summary>Adds solid ground with a walk mesh, and unseen walls round it. Gives the ground.</summary>
    public static SceneObject Add(SceneObject camp)
    {
        var ground = camp.Child("Footing").At(-Reach, 0, -Reach).OnLayer(LayerType.WorldCollisionTerrain);
        ground.Add(DuskShore.Footing(Reach));
        camp.Child("Hearth").OnLayer(LayerType.WorldCollision).Add(new BoxCollider { Size = HearthSize });
        for (var side = 0; side < 4; side++)
        {
            var wall = camp.Child("Bound").At(Quaternion.FromYaw(side * 90) * (Vector3.Forward * Reach)).Turned(side * 90);
            wall.OnLayer(LayerType.CollideOnlyWithPlayer).Add(new BoxCollider { Size = new(2 * Reach, 2 * WallHeight, 1) });
        }

        var geometry = new WalkGeometry();
        geometry.AddStaticColliders(camp, CollisionLayers.Scenery | LayersConverter.GetLayerMask(LayerType.NPC, LayerType.CollideOnlyWithPlayer));
        camp.Add(new WalkSurface(WalkMeshCache.GetOrBake("camp-walk", geometry)));
        return ground;
    }
}
