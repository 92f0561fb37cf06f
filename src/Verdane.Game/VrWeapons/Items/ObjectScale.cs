namespace Verdane.Game.VrWeapons;

/// <summary>A part that is mirrored along some of its own axes.</summary>
public sealed class ObjectScale(Transform objectToFlip, Vector3 axisToFlip)
{
    private readonly Vector3 defaultScale = objectToFlip.LocalScale;

    /// <param name="isFlipped">Whether to mirror it, or to show it as it was made.</param>
    public void Flip(bool isFlipped) => objectToFlip.LocalScale = isFlipped ? defaultScale * (Vector3.One - 2 * axisToFlip) : defaultScale;
}
