namespace Verdane.Game.Application;

/// <summary>Loads a location's looks when the player enters one zone, and drops them when the player leaves a wider one.</summary>
public sealed class LocationLoader : Component
{
    [Wired] internal TriggerEvents collisionEventsEnter;
    [Wired] internal TriggerEvents collisionEventsExit;
    [Wired] internal AddressablesLocationReferences addressablesLocationReferences;

    private bool isLoading;

    public void LoadChunk()
    {
        isLoading = true;
        addressablesLocationReferences.Load();
    }

    public void UnloadChunk()
    {
        addressablesLocationReferences.Unload();
        isLoading = false;
    }

    protected override void OnCreate()
    {
        collisionEventsEnter.onTriggerEnter += TryLoadChunk;
        collisionEventsExit.onTriggerExit += TryUnloadChunk;
    }

    private void TryLoadChunk(Collider entering)
    {
        if (!isLoading)
            LoadChunk();
    }

    private void TryUnloadChunk(Collider leaving) => UnloadChunk();
}
