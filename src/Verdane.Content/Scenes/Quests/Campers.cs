/*
 * Peoples the camp and the lake shore with figures that walk between points of interest and act
 * there. Each group has a PoiManager, which AddPoint fills with spots and AddCamper passes to the
 * figures as their choice of things to do. The camp's points must exist before its people, whose
 * starting positions are read from that list. The Tools table ties an action to what is held and
 * heard during it.
 */
using static Verdane.Game.Quests.NPCPOIActions;

namespace Verdane.Content.Scenes;

/// <summary>The nameless people who keep the camp running, and the anglers at the lake.</summary>
internal static class Campers
{
    /// <summary>
    /// Limits footsteps only; the sound of work carries further, by its own setting.
    /// </summary>
    private const float Earshot = 14;

    /// <summary>Work goes on all day, so it stays behind whatever is said beside it.</summary>
    private static readonly AudioData WorkSound = new() { Volume = 0.5f, MinDistance = 3, MaxDistance = 40 };

    /// <summary>Metres east and north of the camp's centre, the way to face, and what stands a step ahead to work on.</summary>
    private static readonly (NPCPOIActions Action, float X, float Z, float Yaw, Model? Work)[] CampChores =
    [
        (Sitting, -6, -1.8f, 340, null),
        (Standing, 2.2f, 16.5f, 0, null),
        (Standing, -3.2f, -8.2f, 330, null),
        (Sleeping, -11.6f, -2.6f, 50, null),
        (ChoppingTree, -18.9f, 9.2f, 305, null),
        (ChoppingLog, -10.2f, 5.6f, 250, QuestProps.Stump),
        (Digging, -9, -14, 270, null),
        (Forging, 16.5f, -2, 90, QuestProps.Anvil),
        (Pickaxe, 4, 12.5f, 60, StreetProps.Rubble),
        (WrenchingLow, 19.3f, 1.5f, 90, Machines.Generator),
        (HammeringHigh, -10, -18, 180, null),
        (HammeringLow, 9.6f, 11.9f, 0, null),
    ];

    /// <summary>
    /// Actions that are not listed, such as sitting, standing and sleeping, have neither tool nor
    /// sound. A new working action needs an entry here as well as a chore.
    /// </summary>
    private static readonly (NPCPOIActions[] Actions, Model Tool, SoundClip[] Sounds)[] Tools =
    [
        ([ChoppingTree, ChoppingLog], WeaponModels.Hatchet, ToolSounds.Chop),
        ([Digging], ToolModels.Shovel, ToolSounds.Dig),
        ([Forging], ToolModels.Hammer, ToolSounds.Anvil),
        ([Pickaxe], WeaponModels.Pickaxe, ToolSounds.Pickaxe),
        ([WrenchingLow], ToolModels.Wrench, ToolSounds.Wrench),
        ([HammeringHigh, HammeringLow], ToolModels.Hammer, ToolSounds.Hammer),
        ([FishingPositive, FishingNegative], ToolModels.FishingRod, FishingSounds.Plop),
    ];

    public static void Add(SceneDraft scene)
    {
        var camp = scene.Child("Campers");
        var chores = camp.Add(new PoiManager());
        // The order of the chores matters, since the people below pick their starting points by
        // index.
        foreach (var (action, x, z, yaw, work) in CampChores)
        {
            var point = AddPoint(chores, action, new Pose(Island.OnGround(Places.Camp.Center + new Vector3(x, 0, z)), yaw));
            // The seat goes slightly behind the point, under the sitter, while work goes in front.
            // The generator is set further off than the rest, at 1.2 instead of 0.8.
            if (action == Sitting)
                point.Child("Seat").At(0, 0, -0.12f).AddSolid(CampProps.LogSeat);
            else if (work is not null)
                point.Child("Work").At(0, 0, work == Machines.Generator ? 1.2f : 0.8f).AddSolid(work);
        }

        // Spreads the people out by starting them at every third chore: 1, 4, 7 and 10, that is
        // standing, chopping a tree, forging and hammering high. The twelve chores have room for
        // four people; a fifth would ask for entry 13 and throw.
        foreach (var (index, figure) in People.Campers.Index())
            AddCamper(chores, figure, chores.pointsOfInterest[1 + 3 * index].Transform.Position);

        var bank = scene.Child("Anglers").Add(new PoiManager());
        var water = Places.Lake.Anchor(AnchorKind.Fishing).Pose;
        // The offset is in the anchor's own directions: 3 to either side and 1 back from it. Only
        // the position is replaced, so both anglers' spots keep the anchor's facing.
        foreach (var (side, action) in new[] { (-3f, FishingPositive), (3f, FishingNegative) })
            AddPoint(bank, action, water with { Position = Island.OnGround(water * new Vector3(side, 0, -1)) });

        // One figure serves both fishing spots. It is the second camper again, so the same looks
        // also appear in the camp.
        AddCamper(bank, People.Campers[1], Places.Lake.Arrival.Position);
    }

    /// <summary>
    /// Returns the new point so that the caller can furnish it. The child one unit ahead on local
    /// +Z gives the direction to face, so the pose's yaw decides it.
    /// </summary>
    private static SceneObject AddPoint(PoiManager area, NPCPOIActions action, Pose pose)
    {
        var point = area.Object.Child($"{action}").At(pose);
        area.pointsOfInterest.Add(point.Add(new PointOfInterestController
        {
            action = point.Add(new NPCAction { action = action }),
            directionWhilePerformingAction = point.Child("Ahead").At(Vector3.UnitZ).Transform,
            durationTime = action is Sleeping or Sitting ? 40 : 22,
        }));
        return point;
    }

    private static void AddCamper(PoiManager area, Figure figure, Vector3 position)
    {
        // The root carries what moves and decides: agent, states and speakers. The body below it
        // carries the figure, its animation and its tools.
        var root = area.Object.Child(figure.Name).At(position);
        var body = root.Child("Body");
        var placed = figure.AddTo(body);
        FrontEnd.Current.Fittings.AddToPerson(root, body, placed);
        var hand = placed.Sockets[FigureSockets.RightHand].Object;
        var items = body.Add(new NPCItemHandler());
        var sounds = body.Add(new NPCSoundController { audioEmiter = root.Add(new AudioEmiter { audioSettings = WorkSound }) });
        // Every camper gets every tool, hidden in the right hand, because any of them may choose
        // any point of its manager.
        foreach (var (actions, model, takes) in Tools)
        {
            var tool = hand.Child(model.Name).Inactive();
            tool.Add(model);
            // Actions in one entry share one object: high and low hammering use the same hammer,
            // while forging has a hammer of its own.
            foreach (var action in actions)
            {
                items.itemToAction.Add((action, tool));
                sounds.actionDatas[action] = takes;
            }
        }

        body.Add(new EnemyFootstepController
        {
            footstepsSounds = StepSounds.Walk,
            footstepLeft = root.AddSpeaker(farDistance: Earshot),
            footstepRight = root.AddSpeaker(farDistance: Earshot),
        });

        var animator = body.Add(new NPCAnimatorController
        {
            animator = body.Add(new MotionPlayer(PeopleGraphs.Camper)),
            npcItemHandler = items,
        });
        var agent = root.Add(new NPCAgent
        {
            navMeshAgent = root.Add(new WalkAgent { Speed = MovementClips.WalkSpeed, TurnRate = 300 }),
            npcAnimator = animator,
        });
        var chooser = root.Add(new NPCActionController { poiManager = area });
        // Both states work with the same animator, agent and chooser, so what one does to them the
        // other finds.
        var acting = root.Add(new NPCActionState { animatorController = animator, agent = agent, actionController = chooser });
        var walking = root.Add(new NPCWalkState { animatorController = animator, agent = agent, actionController = chooser });
        root.RunByMaster();
        // Starts with walking, since a camper has yet to go to a point of its choice. Both states
        // are listed as reachable from any state, so a new one must be added here too.
        root.Add(new StateMachine { initialState = walking, anyTransitions = [acting, walking] });
    }
}
