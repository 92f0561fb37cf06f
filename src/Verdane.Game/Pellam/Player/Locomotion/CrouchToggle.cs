namespace Verdane.Game.Pellam;

/// <summary>Lowers the view at the press of a button, and raises it again at the next or when the player stands up for real.</summary>
internal sealed class CrouchToggle
{
    private float target;
    private bool crouchedForReal;

    /// <summary>What it adds to the height of the floor: 0, or less while crouched.</summary>
    public float Offset { get; private set; }

    public bool IsOn { get; private set; }

    public bool IsMoving => Offset != target;

    public void Crouch(float drop)
    {
        (IsOn, crouchedForReal) = (true, false);
        target = MathF.Min(0, -drop);
    }

    public void Stand()
    {
        IsOn = crouchedForReal = false;
        target = 0;
    }

    public void Move(float speed) => Offset = Scalar.Approach(Offset, target, speed * Time.Delta);

    /// <summary>Whether somebody who crouched with their own knees too has come up again.</summary>
    public bool HasStoodUp(float eyeHeight, float crouchHeight, float leastHeight)
    {
        if (crouchedForReal)
            return eyeHeight > crouchHeight;

        crouchedForReal = eyeHeight < (crouchHeight - leastHeight) / 2;
        return false;
    }
}
