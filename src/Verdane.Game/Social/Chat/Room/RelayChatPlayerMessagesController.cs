/*
 * Passes the lines of the scene's RelayChatClient on to ShowMessage while enabled; the client is
 * looked up once, at creation, and without it the source stays silent.
 */
namespace Verdane.Game.Social;

/// <summary>What the players of the room write.</summary>
public sealed class RelayChatPlayerMessagesController : RelayChatMessagesSource
{
    private RelayChatClient? relayChatClient;

    protected override void OnCreate()
    {
        relayChatClient = Stage.Find<RelayChatClient>();
        if (relayChatClient is null)
            Log.Error("Couldn't find RelayChatClient on scene", Object);
    }

    protected override void OnEnable() => relayChatClient?.OnMessageRecieved += ShowMessage;

    protected override void OnDisable() => relayChatClient?.OnMessageRecieved -= ShowMessage;
}
