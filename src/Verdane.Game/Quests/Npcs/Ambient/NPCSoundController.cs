namespace Verdane.Game.Quests;

/// <summary>Plays the sound of an NPC's work when its clip says so.</summary>
public sealed class NPCSoundController : Component, IClipEventListener
{
    [Wired] internal AudioEmiter audioEmiter;
    internal Dictionary<NPCPOIActions, SoundClip[]> actionDatas = [];

    public void ListenTo(ClipEventTable events) =>
        events.On(nameof(PlayActionSound), raised => PlayActionSound((NPCPOIActions)raised.Argument));

    public void PlayActionSound(NPCPOIActions action)
    {
        if (actionDatas.GetValueOrDefault(action) is { Length: > 0 } clips)
            audioEmiter.Play(clips);
    }
}
