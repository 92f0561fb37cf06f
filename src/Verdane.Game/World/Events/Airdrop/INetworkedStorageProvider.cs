namespace Verdane.Game.World;

/// <summary>Leads the stages of an event to its chest, while there is one.</summary>
public interface INetworkedStorageProvider
{
    NetworkedStorageItemsController? NetworkedStorageItemsController { get; }
}
