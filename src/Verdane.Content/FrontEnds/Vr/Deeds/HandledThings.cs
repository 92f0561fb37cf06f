using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Things in the world that do something as soon as a hand closes on them.</summary>
internal static class HandledThings
{
    private const float Width = 0.3f;

    /// <summary>A stash is emptied by taking hold of it, or from a few steps away by pointing.</summary>
    public static StashGatherer AddStash(SceneObject root, PointerTarget target)
    {
        if (target.SightPoint.Object.Get<PointedTarget>() is null)
            PointingHands.AddTo(target);
        var solid = target.SightPoint.Object.Child("Grip").OnLayer(LayerType.Item).Add(new SphereCollider { Radius = Width });
        root.Get<DetectableObject>()?.grabCollider = solid;
        var grabbable = AddGrip(root);
        solid.Object.Add(new PLMGrabbableChild { ParentGrabbable = grabbable });
        var gatherer = root.Add(new VRStashGatherer { grabbableController = grabbable });
        target.WhenUsed(gatherer.OnGrabbed);
        return gatherer;
    }

    public static void AddBellRope(SceneObject rope, StoryQuestStep step, Action ring)
    {
        rope.OnLayer(LayerType.Item).Add(new CapsuleCollider { Radius = 0.04f, Height = 0.6f });
        rope.AddGrabPoints(QuestProps.BellFrame, holds: Holds.Handle(Vector3.Zero));
        var grabbable = AddGrip(rope);
        grabbable.HandGrabbed.Wire(ring);
        rope.Add(new GrabItemQuestController { questStep = step, plmGrabbable = grabbable });
    }

    /// <summary>Has weapons put away for a talk, and the menu's interface shown to whoever stands at a vendor.</summary>
    public static void MeetPeople(SceneDraft scene)
    {
        foreach (var person in scene.FindAll<NpcInteractionsController>())
        {
            person.Object.Add(new InteractionWeaponDisabler { interactTrigger = person.interactTrigger, speaker = person.speaker });
            if (person.uiWindowDisplayer is not null)
                person.Object.Add(new VendorInteractionUIController { triggerEvents = person.interactTrigger.LocalTriggerEvents });
        }
    }

    private static PLMGrabbable AddGrip(SceneObject grip) =>
        grip.Add(new PLMGrabbable { Stationary = true, ForceGrabbable = false, RequireLineOfSight = false });
}
