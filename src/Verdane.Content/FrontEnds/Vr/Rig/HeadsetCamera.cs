using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What the player sees through.</summary>
internal static class HeadsetCamera
{
    public static Camera AddEye(SceneObject owner)
    {
        owner.Tag = Camera.MainTag;
        owner.Add(new SoundListener());
        return owner.Add(new Camera
        {
            FieldOfView = XrSession.Head.FieldOfView,

            // The HUD, and what else hangs before the eyes, is arranged for this.
            LeastAspect = UiCanvas.DesignSize.X / UiCanvas.DesignSize.Y,
            Near = 0.05f,
            Far = 400,
            SmallestSight = 4.2f,

            // Whatever a hand can call from afar is seen there, and so are pins.
            Finds = LayersConverter.GetLayerMask(LayerType.Item, LayerType.AlwaysOnTopUI),
            SmallestFind = 1,
            ShadowDistance = 40,
            Layers = ~LayersConverter.GetLayerMask(LayerType.LocalPlayer),
            UnseenShadows = LayersConverter.GetLayerMask(LayerType.LocalPlayer),
        });
    }

    /// <summary>The gameplay camera, which waits above the camp until there is a headset for it to ride on.</summary>
    public static void Add(SceneDraft scene)
    {
        var eye = Add(scene, new XRCameraBehavior());
        eye.Object.Parent!.At(Places.Camp.Anchor(AnchorKind.Arrival).Position + Vector3.Up * 1.7f);
        eye.Object.Add(new CameraMovementDetector { positionChangeThreshold = 0.5f, rotationAngleThreshold = 10 });
    }

    public static Camera Add(SceneDraft scene, XRCameraBehavior behavior)
    {
        var rig = scene.Child("CameraRig");
        var eye = AddEye(rig.Child("Camera"));
        rig.Add(new CameraController { activeCamBehavior = rig.Add(behavior) });
        return eye;
    }
}
