/*
 * Builds a bell that can be rung from a prompting zone or by the rope from the fittings, both
 * sharing one sound through Ring.
 */
namespace Verdane.Content.Scenes;

/// <summary>A bell that the player has to ring.</summary>
public sealed record ChapelBell(QuestSite Place) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        root.Add(QuestProps.BellFrame);
        var rope = root.AddPromptingZone("Prop_Bell", Icons.Bell, InteractionType.None, height: 2.6f);
        var sound = root.Add(new AudioEmiter());
        rope.OnInteractEvent.Wire(Ring);
        FrontEnd.Current.Fittings.AddBellRope(root.Child("Rope").At(0, 1.15f, 0), staged.Step, Ring);
        // Counts the use of the zone. The rope does not pass through here and is handed the step
        // itself.
        root.Add(new TriggerQuestController
        {
            questStep = staged.Step,
            interactTrigger = rope,
            particles = WorldEffects.LootGlow(root.Child("Glow"), Theme.Gold).Object,
            dontDestroyOnComplete = true,
        });

        void Ring() => sound.Play(PropSounds.ChurchBell);
    }
}
