namespace Verdane.Gallery;

/// <summary>The first-person hands.</summary>
internal sealed class HandsSheet : ISheet
{
    public string Name => "hands";

    public void Draw(Studio studio)
    {
        var stage = new SceneObject("Hand");
        var model = HandModels.Right;
        var bones = stage.Add(new BoneTree(model.Skeleton));
        stage.Add(new SkinnedVisual { Mesh = model.Bare, Bones = bones.Transforms, Material = Survivor.SkinMaterial });
        stage.Add(new SkinnedVisual { Mesh = model.Sleeve, Bones = bones.Transforms, Material = Finishes.Matte, Tint = Palette.Denim });
        var pictures = new List<Texture>();
        foreach (var curl in (float[])[0, 25, 60])
        {
            for (var finger = 1; finger < 5; finger++)
                for (var joint = 0; joint < 3; joint++)
                    bones.Transforms[HandRig.Bone(finger, joint)].LocalRotation = model.Skeleton.Bones[HandRig.Bone(finger, joint)].Rotation * Quaternion.FromYaw(-curl * (joint == 0 ? 1.1f : 1.3f));
            foreach (var from in (Vector3[])[new(0.35f, 0.3f, -0.05f), new(-0.4f, 0.1f, -0.05f), new(-0.2f, 0.4f, -0.1f), new(0.06f, 0.25f, -0.36f)])
                pictures.Add(studio.Shoot(from, new(0, 0, 0.01f), 26));
        }
        studio.Save("hands", pictures[..4], 2, 1);
        studio.Save("close", [studio.Shoot(new(0.2f, 0.2f, -0.1f), new(0, 0.06f, 0), 20), studio.Shoot(new(0.06f, 0.2f, -0.2f), new(0, 0.03f, 0.02f), 30)], 2, 1);
        studio.Save("hands2", pictures[4..8], 2, 1);
        studio.Save("hands3", pictures[8..], 2, 1);
    }
}
