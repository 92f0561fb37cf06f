namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Has the player stand by the menu's campfire, in place of its camera.</summary>
internal static class MenuVisitor
{
    public static void Add(SceneDraft scene)
    {
        var old = scene.FindAll<Camera>().Find(camera => camera.Object.Tag == Camera.MainTag)!;
        old.Object.SetActive(false);
        old.Object.Tag = SceneObject.NoTag;

        var visitor = scene.Child("Visitor");
        visitor.Transform.Pose = new Pose(old.Transform.Position with { Y = 0 }, Quaternion.Look(old.Transform.Forward.Flat));
        var rig = new TrackedRig(visitor);
        rig.Right.Add(new RaycastColliderDetector
        {
            rayOrigin = rig.Right.Transform, rayLength = 8, rayDetectionLayers = LayersConverter.GetLayerMask(LayerType.NPC),
        });
        HeadsetCamera.AddEye(rig.Head).Atmosphere = old.Atmosphere;
        WindowBoard.Add(visitor, rig.Head.Transform);
    }
}
