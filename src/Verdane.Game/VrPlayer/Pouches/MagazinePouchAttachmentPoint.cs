namespace Verdane.Game.VrPlayer;

/// <summary>The end of a magazine that goes down into the pouch.</summary>
public sealed class MagazinePouchAttachmentPoint : Component
{
    [Wired] internal Transform magazineRoot;
    [Wired] internal Transform attachmentPoint;

    /// <summary>Moves the magazine so that this point comes to lie on the pouch's.</summary>
    public void PlaceMagazineInPouch(Transform pouchSpawnPoint)
    {
        magazineRoot.Rotation = pouchSpawnPoint.Rotation * attachmentPoint.Rotation.Inverted * magazineRoot.Rotation;
        magazineRoot.Position += pouchSpawnPoint.Position - attachmentPoint.Position;
    }
}
