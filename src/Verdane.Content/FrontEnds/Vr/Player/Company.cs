using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What players are to each other: out of sight when they stand too close, and ghosts while they are dead.</summary>
internal static class Company
{
    private const float NameHeight = 2.2f;

    private static readonly Material Ghost = new()
    {
        Name = "Ghost", Blend = BlendMode.Alpha, Color = Color.White.WithAlpha(0.45f), Overlay = Color.Hex(0x9CC4D8), OverlayAmount = 0.85f,
        Emission = Color.Hex(0x1C2E38),
    };

    public static void Add(PlayerDraft player, PlayerModelsController models, params PhysicsHand[] hands)
    {
        var (root, walker) = (player.Root, player.Walker);
        var shown = hands.Select(hand => hand.Look.Hand.Object).ToList();
        var bubble = walker.Child("Bubble").At(0, 1, 0).OnLayer(LayerType.PlayerSensor);

        // Up to the far side of the furthest panel.
        bubble.Add(new SphereCollider { Radius = 2, IsTrigger = true });
        bubble.Add(new PersonalBubble
        {
            playerController = player.Find<PlayerController>(),
            handsController = player.Find<HandsController>(),
            objectsToDisable = [models.Object, .. shown],
        });
        walker.Add(new VRPlayerInteracter
        {
            playerController = player.Find<PlayerController>(),
            touchpadInteractInputActivation = HandControls.Right.Secondary2DAxisClick,
        });
        root.Add(new PlayerDeathEffect
        {
            allModelRenderers =
            [
                .. models.availableModels.SelectMany(body => LooksOf(body.CharacterModel.Object)), .. shown.SelectMany(LooksOf),
            ],
        });
    }

    /// <summary>
    /// Hangs the player's name right over the head, where who stands before them can still read it, and has it go out of sight with the body.
    /// </summary>
    public static void HangName(PlayerDraft player)
    {
        var name = player.Find<PlayerInfoAboveHeadDisplay>();
        name.showsHits = false;
        name.Object.At(0, NameHeight, 0);
        player.Find<PersonalBubble>().objectsToDisable.Add(name.Object);
    }

    private static List<RendererData> LooksOf(SceneObject owner) =>
        owner.GetAllInChildren<Visual>(includeInactive: true).ConvertAll(visual => new RendererData(visual, visual.Material, Ghost));
}
