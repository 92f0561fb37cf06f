/*
 * Places a figure in a fixed pose and a talk zone whose single use counts for the step.
 */
namespace Verdane.Content.Scenes;

/// <summary>A hermit who says nothing himself.</summary>
public sealed record Trapper(QuestSite Place) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        var body = root.Child("Body");
        People.Campers[2].AddTo(body);
        body.Add(new MotionPlayer(SocialClips.HandsOnHips));

        var talk = root.AddPromptingZone("Prop_Trapper", Icons.Person, InteractionType.Talk, height: 1.9f);
        talk.isSingleUse = true;
        talk.Object.Add(new NPCTriggerQuestController { questStep = staged.Step, interactTrigger = talk });
        // Goes on the zone's object, which also holds the step controller, so the talk is on offer
        // during the step only.
        ShowOnlyDuring(talk.Object, staged.Step);
    }
}
