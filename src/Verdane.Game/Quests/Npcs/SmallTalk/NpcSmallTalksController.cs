/*
 * Answers one NPC's interaction events with a greeting on approach, and with a farewell when a
 * window closes or the player walks away. TrySay asks the shared NpcSmallTalksSystem for a line,
 * which applies chance and cooldown, and plays it through the interactions controller. Enabled
 * instances are counted in that system, as it clears the cooldowns when the count reaches zero.
 */
namespace Verdane.Game.Quests;

/// <summary>Has an NPC greet the player, and say goodbye after trading.</summary>
public sealed class NpcSmallTalksController : Component
{
    [Wired] internal NpcInteractionsController npcInteractionsController;
    internal List<SmallTalkVoiceLineDialogues> voiceLineDialoguesWithTypes = [];

    protected override void OnEnable()
    {
        npcInteractionsController.OnPlayerNearbyEvent += Greet;
        npcInteractionsController.OnPlayerWalkAwayEvent += SayFarewell;
        npcInteractionsController.OnDisableShopView += OnWindowClosed;
        NpcSmallTalksSystem.Instance.Instances++;
    }

    protected override void OnDisable()
    {
        npcInteractionsController.OnPlayerNearbyEvent -= Greet;
        npcInteractionsController.OnPlayerWalkAwayEvent -= SayFarewell;
        npcInteractionsController.OnDisableShopView -= OnWindowClosed;
        NpcSmallTalksSystem.Current?.Instances -= 1;
    }

    private void Greet() => TrySay(DialogueType.Greeting);

    private void SayFarewell()
    {
        // The flag is cleared only once a farewell was picked. If an NPC is still talking or the
        // roll fails, walking away later gives another try.
        if (npcInteractionsController.WasUsingUi && TrySay(DialogueType.Farewell))
            npcInteractionsController.WasUsingUi = false;
    }

    private void OnWindowClosed()
    {
        // Without a living local player the owed farewell is dropped, not kept for later.
        if (PlayerIdentity.LocalPlayerInstance is { IsAlive: true })
            SayFarewell();
        else
            npcInteractionsController.WasUsingUi = false;
    }

    private bool TrySay(DialogueType type)
    {
        // A greeting must not take the place of a quest line that is about to start.
        if (NPCTalkController.IsAnyNPCTalking || NpcSmallTalksSystem.Instance.TryPick(type, voiceLineDialoguesWithTypes) is not { } line)
            return false;

        npcInteractionsController.PlayNpcVoiceLine(line);
        return true;
    }
}
