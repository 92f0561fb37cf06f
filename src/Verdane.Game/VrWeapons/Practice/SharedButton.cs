using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Has a button do in every player's game what it does in the game of who presses it.</summary>
public sealed partial class SharedButton : NetComponent
{
    public WiredEvent Pressed { get; } = new();

    protected override void OnCreate() => Require<PLMPhysicsButton>().ButtonDown.Add(_ =>
    {
        if (IsSpawned)
            RPC_Press();
        else
            Pressed.Raise();
    });

    [RemoteCall(CallFrom.Anyone, CallTo.All)]
    private void RPC_Press() => Pressed.Raise();
}
