/*
 * Keeps a label up to date with the local peer, the enemy manager's authority and the peer's role.
 * Enabling it starts a repeating call that disabling it cancels, and outside a connected game the
 * label is blank.
 */
using System.Text;

namespace Verdane.Development;

/// <summary>Shows which peer of the room runs the map.</summary>
public sealed class DevWhoIsMaster : Component
{
    private const float Interval = 0.5f;

    [Wired] internal Label masterText;
    internal MasterClientTimeoutController? enemyManager;

    public void OnMasterChange() => masterText.Text = LobbyManager.Current is { IsConnectedToGame: true } ? Describe() : "";

    protected override void OnEnable()
    {
        // Looked up once and then kept. If none was found, the next enabling tries again.
        enemyManager ??= GameManager.Current?.GetInChildren<MasterClientTimeoutController>(includeInactive: true);
        CallEvery(Interval, OnMasterChange);
    }

    protected override void OnDisable() => CancelCalls();

    private string Describe()
    {
        var runner = RelayNetworkConnection.Runner;
        var text = new StringBuilder($"i'm: {runner?.LocalPlayer}\nenemy manager: {enemyManager?.Authority}\n");
        // Matches a missing runner as well as a solo one, so below this the runner is not null.
        if (runner is not { IsSolo: false })
            return text.Append("Single").ToString();

        text.Append(runner.IsMaster ? "MasterClient" : "Shared 'client'");
        if (GameManager.Current is { } game)
            text.Append($"\n GameManager: {(game.WorldCycle.HasAuthority ? "Master" : "Client'")}");
        return text.ToString();
    }
}
