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

    /// <summary>A modified game can take the object and give it up. It would stand still for as long as the room lasts.</summary>
    protected virtual void RequestIfGivenUp()
    {
        if (Authority.IsNone)
            NetObject.RequestAuthority();
    }

    protected override void OnSpawned()
    {
        MasterClientTimeoutController.OnOwnerChange += RequestAuthority;
        MasterClientTimeoutController.OnRound += RequestIfGivenUp;
    }

    protected override void OnDespawned()
    {
        MasterClientTimeoutController.OnOwnerChange -= RequestAuthority;
        MasterClientTimeoutController.OnRound -= RequestIfGivenUp;
    }
}
