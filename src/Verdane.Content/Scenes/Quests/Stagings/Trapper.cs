namespace Verdane.Content.Scenes;

/// <summary>A hermit who says nothing himself.</summary>
public sealed record Trapper(QuestSite Place) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        var body = root.Child("Body");
        People.Campers[2].AddTo(body);
        body.Add(new MotionPlayer(SocialClips.HandsOnHips));

        var zone = root.AddPlayerZone(radius: 2.5f);
        var talk = zone.Object.Add(new InteractController { localTriggerEvents = zone, interactionType = InteractionType.Talk });
        zone.Object.Add(new NPCTriggerQuestController { questStep = staged.Step, interactTrigger = talk });
        ShowOnlyDuring(zone.Object, staged.Step);
    }
}
