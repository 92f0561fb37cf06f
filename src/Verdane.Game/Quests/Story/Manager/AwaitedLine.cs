namespace Verdane.Game.Quests;

/// <summary>One action that waits for an NPC to finish a line.</summary>
internal sealed class AwaitedLine
{
    private NPCTalkController? talker;
    private Action? pending;

    public bool IsPending => pending is not null;

    /// <summary>Has the line spoken and then acts. With nothing to say or nobody to say it, acts at once.</summary>
    public void Play(VoiceLineDialogues? line, Action then)
    {
        if (line?.Clip is null || NPCList.Current?.GetNpcData(line.NPCName)?.Talker is not { IsLive: true } speaker)
        {
            then();
            return;
        }

        Cancel();
        (talker, pending) = (speaker, then);
        PlayDialogueLine(speaker, line);

        speaker.OnTalkInstanceEnded += Finish;
    }

    public void Cancel()
    {
        talker?.OnTalkInstanceEnded -= Finish;
        (talker, pending) = (null, null);
    }

    private static void PlayDialogueLine(NPCTalkController speaker, VoiceLineDialogues line)
    {
        if (speaker.GetInParents<NpcInteractionsController>() is { } interactions)
            interactions.PlayNpcVoiceLine(line);
        else
            speaker.PlayToLocalPlayer(line);
    }

    private void Finish()
    {
        var action = pending;
        Cancel();

        // When the room ends everybody falls silent, but the line has not been heard.
        if (RelayNetworkConnection.Runner is { IsRunning: true })
            action?.Invoke();
    }
}
