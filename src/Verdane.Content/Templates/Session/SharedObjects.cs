using Verdane.Protocol;

namespace Verdane.Content.Templates;

/// <summary>Things in the world that every player sees alike.</summary>
internal static class SharedObjects
{
    /// <summary>Holds a dropped item, and outlasts the player who dropped it.</summary>
    public static readonly Template ItemContainer = new("ItemContainer", root =>
    {
        root.Add(new NetObject { WhenAuthorityLeaves = Succession.Master, Quota = Quotas.DroppedItems });
        var item = root.Add(new NetworkItemController());
        root.Add(new NetworkDestructibleController { networkItemController = item });
        root.Add(new NetworkItemPickup { container = item, claim = root.Add(new NetworkClaim()) });
    });

    public static readonly Template PushableChair = new("PushableChair", root =>
    {
        root.Add(Furniture.Chair);
        root.Add(new BoxCollider { Size = new(0.46f, 0.95f, 0.46f), Center = new(0, 0.475f, 0) });

        // A frozen chair stops a walker just short of touching it, so it feels for one a little further out.
        root.Add(new SphereCollider { Radius = 0.6f, Center = new(0, 0.475f, 0), IsTrigger = true });
        var body = root.Add(new Body { Mass = 6, IsKinematic = true, GivesWay = true });
        root.Add(new NetObject());
        var chair = root.Add(new InteriorSynchronizer { rigidbodies = [body], synchronizeInteriorRotation = true });
        FrontEnd.Current.Fittings.AddToFurniture(chair, Furniture.Chair, handle: new Vector3(0, 0.9f, -0.2f));
    });
}
