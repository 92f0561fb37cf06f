/*
 * Builds the motion graphs for two kinds of people. Standing makes one for somebody who stays in
 * place: a body layer that always comes back to the turning state, and a face layer for speech.
 * Camper is for those who walk about and do chores, with legs and work in separate layers. Game
 * code steers both through the parameters named in the conditions.
 */
namespace Verdane.Content.Scenes;

/// <summary>How the people of the island move.</summary>
internal static class PeopleGraphs
{
    private const float FullTurn = 10;

    /// <summary>
    /// Built on first use and then shared, whereas Standing makes a new graph on every call.
    /// </summary>
    public static MotionGraph Camper => field ??= CamperGraph();

    public static MotionGraph Standing(MotionClip welcome, IReadOnlyList<MotionClip> pastimes)
    {
        var layer = new MotionLayer("Body");
        var turning = layer.State(
            "Turning",
            new LineBlend(
                NPCIdleAnimator.Turn,
                (-FullTurn, MovementClips.TurnLeft),
                (0, MovementClips.Idle),
                (FullTurn, MovementClips.TurnRight)));
        var greeting = layer.State("Greeting", welcome);
        var listening = layer.State("Listening", SocialClips.Attentive);
        turning.To(greeting).When(NPCIdleAnimator.HasProperRotation, NPCIdleAnimator.PlayerEnteredTrigger).Fade(0.25f);
        turning.To(listening).When(NPCIdleAnimator.HasProperRotation, NPCIdleAnimator.PlayerInRange).Fade(0.3f);
        greeting.To(listening).After(0.9f).Fade(0.3f);
        // Two separate transitions, because either reason is enough to stop listening; conditions
        // within one When belong together.
        listening.To(turning).When(!NPCIdleAnimator.HasProperRotation).Fade(0.3f);
        listening.To(turning).When(!NPCIdleAnimator.PlayerInRange).Fade(0.3f);
        foreach (var (index, clip) in pastimes.Index())
        {
            var pastime = layer.State($"Pastime{index + 1}", clip).Watch<NPCAnimatorEvents>();
            // Ids count from 1, so the first pastime answers to 1 and an id of 0 starts none. With
            // a player near, a pastime goes back to turning, from where listening can begin.
            turning.To(pastime).When(NPCIdleAnimator.HasProperRotation, NPCIdleAnimator.IdleActionId.Is(index + 1)).Fade(0.4f);
            pastime.To(turning).When(NPCIdleAnimator.EndAction).Fade(0.4f);
            pastime.To(turning).When(NPCIdleAnimator.PlayerInRange).Fade(0.25f);
        }

        return new MotionGraph("Standing person", layer, Face());
    }

    private static MotionLayer Face()
    {
        // The mask keeps speech to jaw and brows, so it can run over whatever the body is doing.
        var layer = new MotionLayer("Face") { Mask = new BoneMask().With(BodyBone.Jaw).With(BodyBone.Brows) };
        var (silent, speaking) = (layer.State("Silent"), layer.State("Speaking", SocialClips.Speech));
        silent.To(speaking).When(SpeakingFace.IsSpeaking).Fade(0.1f);
        speaking.To(silent).When(!SpeakingFace.IsSpeaking).Fade(0.2f);
        return layer;
    }

    private static MotionGraph CamperGraph()
    {
        var legs = new MotionLayer("Legs");
        var (idle, walk) = (legs.State("Idle", MovementClips.Idle), legs.State("Walk", MovementClips.Walk));
        idle.To(walk).When(NPCAnimatorController.IsMovingParameter).Fade(0.2f);
        walk.To(idle).When(!NPCAnimatorController.IsMovingParameter).Fade(0.2f);

        var work = new MotionLayer("Work");
        var none = work.State(NPCAnimatorController.NoActionState).Watch<StateEventsManager>();
        foreach (var (index, clip) in ChoreClips.All.Index())
        {
            // The place in ChoreClips.All decides the action: the first clip belongs to the
            // NPCPOIActions value 1, and so on. Keep both in the same order, or people play the
            // wrong chore. There is no way from one chore straight to another; each leads back
            // only through None.
            var chore = work.State($"{(NPCPOIActions)(index + 1)}", clip).Watch<StateEventsManager>();
            none.To(chore).When(NPCAnimatorController.ActionParameter.Is(index + 1)).Fade(0.5f);
            chore.To(none).When(NPCAnimatorController.ActionParameter.Is((int)NPCPOIActions.None)).Fade(0.5f);
        }

        return new MotionGraph("Camper", legs, work);
    }
}
