namespace Verdane.Game.Pellam;

/// <summary>Puts an arrow on the string of an empty bow when it is grabbed.</summary>
public class PLMArrowLoader : Component
{
    private PLMPhysicsBow bow = null!;

    [Wired] public PLMGrabbable NockGrabbable { get; set; }

    /// <summary>An item.</summary>
    public Template? ArrowPrefab { get; set; }

    protected override void OnStart()
    {
        bow = Require<PLMPhysicsBow>();
        NockGrabbable.HandGrabbed.Add(OnStringGrabbed);
    }

    private void OnStringGrabbed(PLMHandGrabber hand, PLMGrabbable nock)
    {
        if (bow.ArrowNocked || ArrowPrefab is null)
            return;
        var item = ItemPrefabsCollection.Instance.GetItemInstance(ArrowPrefab.Get<ItemBehavior>().ItemId);
        bow.NockArrow(item.Require<PLMArrow>());
    }
}
