namespace Verdane.Game.Network;

/// <summary>Claims its object when this peer takes the map over.</summary>
public class TakeoverAuthoritySetter : NetComponent
{
    /// <summary>For what a third player may be using, such as a chest.</summary>
    internal bool claimsOnlyFromOldOwner;

    public virtual void RequestAuthority(PlayerId oldOwner, PlayerId newOwner)
    {
        if (!claimsOnlyFromOldOwner || Authority == oldOwner)
            NetObject.RequestAuthority();
    }

    public void DebugAuthority()
    {
        Log.Info($"My local player: {Runner.LocalPlayer}");
        Log.Info($"{Authority} has state authority over {Object.Name}");
    }

    protected override void OnSpawned() => MasterClientTimeoutController.OnOwnerChange += RequestAuthority;

    protected override void OnDespawned() => MasterClientTimeoutController.OnOwnerChange -= RequestAuthority;
}
