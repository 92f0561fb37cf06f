/*
 * Builds a campfire at each campfire anchor: the props and flames, a solid core, a heat trigger,
 * and the sign and window for the player. One player zone is shared by the front-end's fittings,
 * the floating hint and the opener, so a change to its radius moves them all.
 */
namespace Verdane.Content.Scenes;

/// <summary>The fires at which a player sits down to bake, one in nearly every place.</summary>
internal static class Campfires
{
    private const float AreaRadius = 4;

    public static void Add(SceneDraft scene)
    {
        var all = scene.Child("Campfires");
        foreach (var anchor in Island.Anchors(AnchorKind.Campfire))
            Build(all.Child($"Campfire at {anchor.Place.Name}").At(anchor.Pose));
    }

    private static void Build(SceneObject root)
    {
        root.Add(CampProps.Campfire);
        root.Child("Embers").Add(CampProps.Embers);
        FireEffects.Campfire(root.Child("Flames", CampProps.Campfire.Mark(PropMarks.Flame)));
        root.AddLoop(FireSounds.Campfire, nearDistance: 4, farDistance: 20);
        // The capsule reaches from 0.8 below the root to 2.2 above it, too high to step over.
        root.OnLayer(LayerType.CollideOnlyWithPlayer).Add(new CapsuleCollider { Radius = 0.7f, Height = 3, Center = new(0, 0.7f, 0) });
        root.Add(new WalkObstacle { Radius = 0.9f });

        // The heat reaches 0.9 and the solid capsule only 0.7, so whoever is stopped by the fire
        // still touches the heat.
        var heat = root.Child("Heat").At(0, 0.6f, 0).OnLayer(LayerType.GameLogic);
        heat.AddTrigger(radius: 0.9f);
        heat.Add(new Campfire());

        var area = root.AddPlayerZone(AreaRadius);
        FrontEnd.Current.Fittings.AddToCampfire(root, area);

        var sign = root.Child("RestSign").At(0, 2.2f, 0);
        sign.WorldPanel(0.0045f * FrontEnd.Current.Fittings.Enlarged(4), Ui.Plate(Ui.Amount(Icons.Sleep, Theme.Info, "Campfire_RestHint")));
        var turner = sign.Add(new RotateToMainCamera { useCameraTransform = true });
        root.Add(new FloatingTextController { triggerDelegate = area, textObj = sign.Transform, rotateToMainCamera = turner });

        root.AddOpener(
            InteractableWindowType.Campfire, "World_Campfire", Icons.Campfire, InteractionType.Campfire, height: 1.2f, reach: area);
    }
}
