namespace Verdane.Game.Quests;

/// <summary>Tells the music and the screens when any NPC starts or stops talking.</summary>
public sealed class TalkManager : SceneSingleton<TalkManager>, IAutoCreateSingleton
{
    public event Action? OnTalkStarted;
    public event Action? OnTalkEnded;
    public event Action? OnGlobalChatPlayerConfigurationChanged;

    protected override bool DontDestroySingletonOnLoad => true;

    public void CallOnTalkStarted() => OnTalkStarted?.Invoke();

    public void CallOnTalkEnded() => OnTalkEnded?.Invoke();

    public void CallOnGlobalChatPlayerConfigurationChanged() => OnGlobalChatPlayerConfigurationChanged?.Invoke();
}
