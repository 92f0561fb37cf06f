namespace Verdane.Game.TopDown;

/// <summary>Where food sits on a cooking stick.</summary>
public sealed class TopDownAttachPoint : Component
{
    [Wired] internal Transform attachmentPoint;

    public Transform AttachmentPoint => attachmentPoint;
}
