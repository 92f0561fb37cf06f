using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Has the player stand by the menu's campfire, in place of its camera, and walk about there.</summary>
internal static class MenuVisitor
{
    public static void Add(SceneDraft scene)
    {
        var old = scene.FindAll<Camera>().Find(camera => camera.Object.Tag == Camera.MainTag)!;
        old.Object.SetActive(false);
        old.Object.Tag = SceneObject.NoTag;

        var visitor = scene.Child("Visitor");
        visitor.At(old.Transform.Position with { Y = 0 });
        var rig = new TrackedRig(visitor);
        rig.Right.Add(new RaycastColliderDetector
        {
            rayOrigin = rig.Right.Transform, rayLength = 8, rayDetectionLayers = LayersConverter.GetLayerMask(LayerType.NPC),
        });

        // Nobody takes aim here, so the view may trail the head a little, which is calmer.
        HeadsetCamera.Add(scene, new SmoothXRCameraBehavior { layerMask = CollisionLayers.Scenery }).Atmosphere = old.Atmosphere;
        visitor.Add(new AssignCameraToXRRig { localrig = rig.Space });
        WindowBoard.Add(visitor, rig.Head.Transform);
        CampStroll.Add(visitor, rig, scene.Find<CharacterEditController>().Object.Parent!);

        var dark = scene.Child("Arrival");
        dark.Veil(HudOrders.Journey, Ui.Cover(Color.Black));
        visitor.Add(new PlayerStartRotationSetter
        {
            target = scene.Child("Sight").At(old.Transform.Position + old.Transform.Forward * 20).Transform, blackScreen = dark,
        });
    }
}
