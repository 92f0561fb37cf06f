/*
 * Makes an item a metal detector by hanging a search volume, a detection point and a lamp on the
 * tip of its model, and joining them in a controller on the root.
 */
namespace Verdane.Content.Templates;

/// <summary>What makes an item a metal detector.</summary>
internal static class MetalDetectors
{
    /// <summary>
    /// The radius of the search volume around the tip.
    /// </summary>
    private const float Reach = 7;

    private static readonly Model Lamp = new("Detector lamp", m => m.Ball(0.07f, Color.White).Glow());

    public static void Add(SceneObject root)
    {
        // Without ground detection from the front-end nothing more is added, and the item keeps
        // its own use animation.
        if (FrontEnd.Current.Fittings.AddGroundDetection(root) is not { } groundDetection)
            return;

        var item = root.Require<ItemBehavior>();
        item.AnimationUseType = AnimationUseType.MetalDetector;
        var head = item.ModelRootTransform!.Object.Find(ItemMarks.Tip)!;

        // Both volumes are children of the head, so they move with it, but each has an object of
        // its own because their layers differ.
        var sphere = head.Child("Reach").OnLayer(LayerType.PlayerSensor);
        var point = head.Child("Point").OnLayer(LayerType.GameLogic);
        point.AddTrigger(radius: 0.1f);
        // Only its holder's detector searches, so for anyone else the lamp would never light.
        var lamp = head.Child("Lamp").At(0, 0.05f, 0).Add(Lamp);
        // This governs the lamp's object alone. The speakers sit on the head.
        root.Add(new ObjectForLocalPlayerEnabler { itemBehavior = item, objectToEnable = lamp.Object });
        root.Add(new MetalDetectorController
        {
            detector = sphere.Add(new DetectionController
            {
                detectionArea = sphere.AddTrigger(Reach),
            }),
            detectionPoint = point.Add(new AreaDetector()),
            groundDetection = groundDetection,
            indicator = root.Add(new MetalDetectorIndicatorController
            {
                flashingLight = lamp,
                beep = head.AddSpeaker(ToolSounds.DetectorPing),
                beepConstantly = head.AddSpeaker(ToolSounds.DetectorFind),
                indicationFrequency = (-0.15f, 0.7f),
            }),
        });
    }
}
