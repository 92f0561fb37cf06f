using Verdane.Game.VrWeapons;

namespace Verdane.Game.VrPlayer;

/// <summary>For players who like it: brings the string before the eye as it is drawn, while the controller stays where it is.</summary>
public sealed class DynamicBowOffsetController : Component
{
    [Wired] internal InventoryController inventoryController;

    /// <summary>What the hands follow, on their controllers.</summary>
    [Wired] internal Transform leftOffset;
    [Wired] internal Transform rightOffset;

    private DynamicBowOffset? offsetObject;

    public void OnItemChange(ItemBehavior item) => offsetObject = inventoryController.OffHandItem?.Get<DynamicBowOffset>();

    public bool ShouldProceedOffset() =>
        offsetObject.Exists() && offsetObject is { PLMBowBase.NockGrabbable: { } nock } && nock.IsBeingHeld;

    public void ResetOffset() => leftOffset.LocalPosition = rightOffset.LocalPosition = Vector3.Zero;

    protected override void OnEnable()
    {
        inventoryController.OnItemChange += OnItemChange;
        offsetObject = inventoryController.OffHandItem?.Get<DynamicBowOffset>();
    }

    protected override void OnDisable()
    {
        inventoryController.OnItemChange -= OnItemChange;
        offsetObject = null;
        ResetOffset();
    }

    protected override void OnFrame()
    {
        if (!UserGameSettings.Settings.isBowOffsetEnabled || !ShouldProceedOffset())
        {
            ResetOffset();
            return;
        }

        // In the hand's own space: the player may face any way.
        var offset = new Vector3(offsetObject!.OffsetValueX, offsetObject.OffsetValueY, 0) * offsetObject.PLMBowBase.Tension;
        if (UserGameSettings.Settings.isRightHandDominant)
            rightOffset.LocalPosition = offset;
        else
            leftOffset.LocalPosition = offset with { X = -offset.X };
    }
}
