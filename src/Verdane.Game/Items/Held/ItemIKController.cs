namespace Verdane.Game.Items;

/// <summary>Where the hands and fingers of the holder belong on an item.</summary>
public sealed class ItemIKController : Component
{
    internal HandFingersIKHolder? dominandHandFingersIKHolder;
    internal HandFingersIKHolder? offHandFingersIKHolder;
    internal Transform? offHandRootIK;

    public HandFingersIKHolder? DominandHandFingersIKHolder => dominandHandFingersIKHolder;

    public HandFingersIKHolder? OffHandFingersIKHolder => offHandFingersIKHolder;

    public Transform? OffHandRootIK => offHandRootIK;
}
