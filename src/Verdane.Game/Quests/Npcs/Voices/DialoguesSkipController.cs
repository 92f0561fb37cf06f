/*
 * Passes a press of the skip input, or a direct call of SkipDialogue, on to OnSkipDialogueLine
 * while an NPC is talking. The event is static and reaches every enabled NPCTalkController; those
 * whose clip is not playing ignore it, so no reference to the speaker is needed.
 */
namespace Verdane.Game.Quests;

/// <summary>Turns the skip input into a request to skip the subtitle being shown.</summary>
public sealed class DialoguesSkipController : Component
{
    internal ActionReference? skipDialogueLineInput;
    internal ButtonSoundController.ButtonType buttonType;

    public static event Action? OnSkipDialogueLine;

    public void SkipDialogue()
    {
        if (!NPCTalkController.IsAnyNPCTalking)
            return;

        ButtonSoundController.Current?.PlayClickSound(buttonType);
        HUDManager.Current?.DialogueDisplayer.UpdateSkipProgress(1);
        OnSkipDialogueLine?.Invoke();
    }

    protected override void OnEnable() => skipDialogueLineInput?.Action?.Started += OnSkipInput;

    protected override void OnDisable() => skipDialogueLineInput?.Action?.Started -= OnSkipInput;

    private void OnSkipInput(BoundAction action) => SkipDialogue();
}
