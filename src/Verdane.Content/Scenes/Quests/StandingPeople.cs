/*
 * Builds each islander at their post and registers them in one NPCList. For every person the
 * private Add makes the voice first, since the face on the body and the speaker of the menu both
 * use it. The menu ties a talk zone to the person's quest step, a badge with buttons and the small
 * talk; a shop, if there is one, then adds its window and a trade button to the finished menu and
 * badge. Lines to speak are found by keys that Takes puts together from name, kind and number.
 */
namespace Verdane.Content.Scenes;

/// <summary>Places the people of the story, with their voices and menus.</summary>
internal static class StandingPeople
{
    private const float TalkReach = 2.6f;

    /// <summary>How near one has to be to trade: it reaches across the counter to its other end.</summary>
    private const float TradeReach = 3.4f;
    private const float NoticeReach = 6;
    private const float PastimeTurn = 35;
    /// <summary>
    /// Takes counts from 1 up to this, so each person needs that many lines for Idle and for every
    /// DialogueType.
    /// </summary>
    private const int LinesOfEachKind = 2;

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("People");
        root.Add(new NpcSmallTalksSystem());
        // Filling the list is what builds the people: the spread runs the private Add once for
        // each islander.
        root.Add(new NPCList
        {
            npcs = [.. Islanders.All.Select(person => Add(root.Child($"{person.Name}").At(person.Post.Anchor.Pose), person))],
        });
    }

    private static NPCInfo Add(SceneObject root, Islander person)
    {
        root.Child("Solid").OnLayer(LayerType.WorldCollision)
            .Add(new CapsuleCollider { Radius = 0.3f, Height = 1.7f, Center = new(0, 0.85f, 0) });
        root.Add(new WalkObstacle());
        var voice = AddVoice(root);
        AddBody(root, person, voice);
        AddMenu(root, person, voice);
        // The mark carries the person's TalkStep, the same step that AddMenu gives to its
        // QuestStepController.
        var mark = root.Child("Mark");
        mark.Add(new SpecificMarkerIcon { IconType = SpecificMarkerIconType.NpcQuest });
        QuestMarks.Add(mark, person.TalkStep, radius: 0);
        return new NPCInfo(person.Name, voice, ItemIcons.PortraitOf(person.Figure.Mesh));
    }

    private static void AddBody(SceneObject root, Islander person, NPCTalkController voice)
    {
        var body = root.Child("Body");
        var figure = person.Figure.AddTo(body);
        FrontEnd.Current.Fittings.AddToPerson(root, body, figure);
        // Starts hidden, and is handed to the idle animator with the texting pastime only.
        var phone = figure.Sockets[FigureSockets.RightHand].Object.Child("Phone").Inactive();
        phone.Add(ToolModels.Phone);
        var animator = body.Add(new MotionPlayer(PeopleGraphs.Standing(person.Greeting, person.Pastimes)) { UsesRootMotion = true });
        body.Add(new SpeakingFace { animator = animator, voice = voice });
        // Entry 0 has no turn, so the first pastime becomes entry 1, in the order also given to
        // the graph. Three pastimes turn by 35, -35 and 35. The change time adds the enum value of
        // the name: a value of 4 gives 22, so people with different values do not change in step.
        body.Add(new NPCIdleAnimator
        {
            triggerEvents = root.Child("Notice").AddPlayerZone(NoticeReach),
            animator = animator,
            actionSettings =
            [
                new(0),
                .. person.Pastimes.Select((pastime, index) => new NPCIdleAnimator.AnimationSettings(
                    index % 2 == 0 ? PastimeTurn : -PastimeTurn,
                    pastime == SocialClips.Texting ? phone : null)),
            ],
            actionChangeTime = 18 + (int)person.Name,
            maxAngleDifference = 6,
        });
    }

    private static NPCTalkController AddVoice(SceneObject root) => WalkieTalkies.AddNoises(root.Add(new NPCTalkController
    {
        talkSource = root.Add(new SoundSource { Bus = GameAudio.NpcRadio.Bus, NearDistance = 20, Priority = 0 }),
        additionalEffectsSource = root.Add(new SoundSource { Bus = GameAudio.NpcTalk }),
        walkieTalkieAudioMixer = GameAudio.NpcRadio,
        noWalkieTalkieAudioMixer = GameAudio.NpcTalk,
    }));

    private static void AddMenu(SceneObject root, Islander person, NPCTalkController voice)
    {
        // Unknown stands for having no shop: such a person is reached within 2.6, all others
        // within 3.4.
        var zone = root.AddPlayerZone(person.Shop == InteractableWindowType.Unknown ? TalkReach : TradeReach);
        // One controller serves both the menu and the badge, so they follow the same talk step.
        var talkStep = root.Add(new QuestStepController { questStep = person.TalkStep });
        var menu = root.Add(new NpcInteractionsController
        {
            interactTrigger = root.Add(new InteractController { localTriggerEvents = zone, interactionType = InteractionType.Talk }),
            stepController = talkStep,
            speaker = voice,
            noTasksVoiceLineDialogues = [.. Takes(person, "Idle").Select(key => person.Says(key))],
            npcDescription = new NpcDescription
            {
                AssetName = $"{person.Name}",
                name = person.Name,
                sideActivity = person.SideActivity,
                profession = $"NPC_{person.Name}_Role",
                icon = person.Emblem,
                questIcon = Icons.Quest,
                colorPalette = GamePalette.Colors,
            },
        });

        var badge = AddBadge(root, menu, talkStep);
        // The badge has to exist by now, because AddShop appends the trade button to its list.
        if (person.Shop != InteractableWindowType.Unknown)
            AddShop(root, person.Shop, menu, badge);
        // Each DialogueType contributes two takes, and every entry keeps its type: five types
        // would make ten entries.
        root.Add(new NpcSmallTalksController
        {
            npcInteractionsController = menu,
            voiceLineDialoguesWithTypes =
            [
                .. Enum.GetValues<DialogueType>().SelectMany(type =>
                    Takes(person, $"{type}").Select(key => new SmallTalkVoiceLineDialogues(person.Voices(key), person.Name, type))),
            ],
        });
    }

    private static NpcUIController AddBadge(SceneObject root, NpcInteractionsController menu, QuestStepController talkStep) =>
        root.Add(new NpcUIController
        {
            npcInteractionsController = menu,
            npcTalkQuestStep = talkStep,
            nameBadgeTransform = root.Child("Badge").At(0, 2.2f, 0).Transform,
            buttonsActions =
            [
                new(NpcInteractionType.StoryQuest, menu.OnStoryQuestClick),
                new(NpcInteractionType.NewStoryQuest, menu.OnNewStoryQuestClick),
                new(NpcInteractionType.Errand, menu.OnErrandClick),
                new(NpcInteractionType.NewErrand, menu.OnNewErrandClick),
                new(NpcInteractionType.SideActivity, menu.OnSideActivityClick),
            ],
        });

    private static void AddShop(SceneObject root, InteractableWindowType shop, NpcInteractionsController menu, NpcUIController badge)
    {
        menu.uiWindowDisplayer = root.Add(new WorldUIWindowDisplayer
        {
            windowType = shop, viewTransform = root.Child("Goods").At(0, 1.4f, 0).Transform,
        });
        badge.buttonsActions.Add(new(NpcInteractionType.Trade, menu.OnShopClick));
        root.Child("Sign").Tagged(TagOf(shop)).Add(new MapAgent());
    }

    /// <summary>
    /// For the kind Idle this yields two keys, ending in Idle1 and Idle2.
    /// </summary>
    private static IEnumerable<string> Takes(Islander person, string kind) =>
        Enumerable.Range(1, LinesOfEachKind).Select(take => $"NPC_{person.Name}_{kind}{take}");

    /// <summary>
    /// Asked only for people with a shop; a type without a case of its own is tagged as a merchant.
    /// </summary>
    private static GameTags TagOf(InteractableWindowType shop) => shop switch
    {
        InteractableWindowType.WeaponShop => GameTags.WeaponsVendor,
        InteractableWindowType.OutfitsShop => GameTags.ClothingVendor,
        _ => GameTags.Merchant,
    };
}
