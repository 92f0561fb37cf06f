/*
 * The island's plan is turned into live objects in one pass, and the parts that need behaviour
 * later are returned together. Terrain comes first, since both waters take it as their bed.
 * Scenery is split by purpose: props are drawn through one shared field, while their solid parts
 * become separate colliders. Houses, lamps and flames get objects of their own, placed from the
 * plan's poses and marks.
 */
namespace Verdane.Content.Scenes;

/// <summary>Makes scene objects out of the island's plan.</summary>
internal static class IslandAssembly
{
    public static BuiltIsland Build(SceneObject root, IslandPlan plan, WalkMesh walkMesh)
    {
        var terrain = Terrain(root.Child("Terrain"), plan.Ground);
        Props(root.Child("Scenery").OnLayer(LayerType.WorldCollision).Add(new PropField()), plan.Scenery);
        IslandColliders.AddScenery(root.Child("Solids"), plan.Scenery);
        IslandColliders.AddBoundary(root.Child("Boundary"), plan.Ground);
        root.Add(new WalkSurface(walkMesh));
        var houses = root.Child("Houses");
        var lights = root.Child("Lights");
        // The spreads run at once, so every house, lamp and flame exists when this returns. The
        // sea has to stay ahead of the lake, as the record promises that order.
        return new BuiltIsland(
            terrain,
            [Sea(Water(root, "Sea"), terrain), Lake(Water(root, "Lake"), terrain)],
            [.. plan.Scenery.Buildings.Select(entry => House(houses.Child(entry.Building.Shell.Name).At(entry.Pose), entry.Building))],
            [.. plan.Scenery.MarksNamed(PropMarks.Lamp).Select(mark => Lamp(lights.Child("Lamp", mark), plan.Ground))],
            [.. plan.Scenery.MarksNamed(PropMarks.Flame).Select(mark => Flame(lights.Child("Flame", mark)))]);
    }

    private static TerrainVisual Terrain(SceneObject terrain, Ground ground)
    {
        // The grid counts from its first corner, so the object is placed at the area's minimum and
        // not at its centre.
        terrain.At(Island.Area.Min.OnGround()).OnLayer(LayerType.WorldCollisionTerrain).Tagged(GameTags.Terrian);
        // Collider and visual are given the same heights, point count and cell size. Changing one
        // alone would part what is seen from what is walked on.
        terrain.Add(new TerrainCollider(ground.Heights, Ground.Points, Ground.CellSize));
        return terrain.Add(new TerrainVisual(Ground.Points, Ground.Points, Ground.CellSize, ground.Heights, ground.Colors)
        {
            Grass = new GrassCover(ground.Growth) { Height = 0.32f },
        });
    }

    private static SceneObject Water(SceneObject root, string name) => root.Child(name).OnLayer(LayerType.Water).Tagged(GameTags.Water);

    private static WaterSurface Sea(SceneObject sea, TerrainVisual bed) =>
        sea.At(0, Island.SeaLevel, 0).Add(new WaterSurface { Bed = bed });

    /// <summary>
    /// The reach is measured from the centre, so the surface is twice as wide.
    /// </summary>
    private static WaterSurface Lake(SceneObject lake, TerrainVisual bed) =>
        lake.At(Landform.LakeCenter.OnGround(Landform.LakeLevel)).Add(new WaterSurface
        {
            Bed = bed,
            Size = new Vector2(Landform.LakeReach * 2),
            ShallowColor = Color.Hex(0x5FAE98),
            DeepColor = Color.Hex(0x1F6278),
            Clarity = 1.1f,
            Ripples = 0.3f,
            Foam = 0.2f,
        });

    private static void Props(PropField field, Scenery scenery)
    {
        // Each distinct model gets one kind, which all its placements share. The key is the model
        // in the plan, but the kind is made from whatever the scenery shows for it, so the lookup
        // below must use the planned model.
        var kinds = scenery.Props.Select(prop => prop.Model).Distinct().ToDictionary(model => model, model => KindOf(scenery.Shown(model)));
        foreach (var prop in scenery.Props)
            field.Add(kinds[prop.Model], prop.Pose.Position, prop.Pose.Rotation, prop.Scale, prop.Tint);
    }

    private static PropKind KindOf(Model model)
    {
        // Size decides how far off a prop is drawn. With a diagonal of 3, a flat one reaches 45 +
        // 3 * 2 = 51 and a solid one 45 + 9 * 4 = 81. Foliage lower than 0.8 counts as grass and
        // casts no shadow, like the flat finishes.
        var size = model.Bounds.Size;
        var isFlat = model.Material == Finishes.Litter || model.Material == Finishes.Paving || model.Material == Finishes.Puddles;
        var isGrass = model.Material == Finishes.Foliage && size.Y < 0.8f;
        return new PropKind(model.Mesh, model.Material)
        {
            CastsShadows = !isFlat && !isGrass,
            LowestQuality = model == Plants.Clover || model == Rocks.Grit ? QualityLevel.Medium : QualityLevel.Low,

            // What lies flat is soon seen edge on.
            DrawDistance = 45 + (isFlat ? size.Length() * 2 : size.LengthSquared() * 4),
        };
    }

    private static BuiltHouse House(SceneObject root, Building building)
    {
        // The root stands in the middle of the floor, so the room runs half the interior to each
        // side and from 0 up to its height. An interior of 6 by 3 by 8 gives (-3, 0, -4) to (3, 3,
        // 4).
        var half = building.Interior.Flat / 2;
        // This query is lazy: the door objects are made when it is spread in the return, and a
        // second enumeration would hang a second set. The door design is read only for a door
        // mark, so a shell without such marks can do without one.
        var doors = building.Shell.MarksNamed(PropMarks.Door).Select(mark => Door(root.Child("Door", mark), building.Door!));
        var room = new Bounds(-half, half with { Y = building.Interior.Y });
        // The shelter reaches 1 above the room, but the interior that is returned keeps its true
        // height.
        root.Add(new Shelter { Room = room with { Max = room.Max + Vector3.UnitY } });
        var roof = root.Child("Roof").Add(building.Roof);
        roof.Enabled = FrontEnd.Current.LiftsRoofs;
        return new BuiltHouse(root, roof, room, [.. doors]);
    }

    private static SceneObject Door(SceneObject hinge, DoorDesign door)
    {
        // The collider takes its size and centre from the leaf's solid mark and sits on the hinge
        // object, so it swings with the leaf.
        var slab = door.Leaf.Mark(Mark.Solid);
        hinge.OnLayer(LayerType.WorldCollision).Add(door.Leaf).Tint = door.Color;
        hinge.Add(new BoxCollider { Size = slab.Size, Center = slab.Position });
        return hinge;
    }

    /// <summary>The higher a lamp hangs, the further it has to throw.</summary>
    private static PointLight Lamp(SceneObject lamp, Ground ground)
    {
        // A local position equals a place on the island only while the parents stay at the origin.
        // A lamp 4 above the ground gets a range of 4 + 8 = 12 and an intensity of 0.6 + 1.44 =
        // 2.04.
        var position = lamp.Transform.LocalPosition;
        var height = position.Y - ground.HeightAt(position.XZ);
        return lamp.Add(new PointLight
        {
            Color = Palette.Lamplight,
            Range = 4 + height * 2,
            Intensity = 0.6f + height * 0.36f,
            Enabled = false,
        });
    }

    private static SceneObject Flame(SceneObject flame)
    {
        // The light hangs on a child, so the returned object stays at the base of the fire.
        flame.Child("Glow").At(0, 0.6f, 0).Add(new PointLight { Color = Palette.Firelight, Range = 6, Intensity = 0.9f });
        return flame;
    }
}
