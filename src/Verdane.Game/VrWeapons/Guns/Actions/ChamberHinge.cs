namespace Verdane.Game.VrWeapons;

/// <summary>A part of a weapon that swings open to be loaded. It moves by itself until it has arrived, and then with a hand.</summary>
internal sealed class ChamberHinge(Transform part, Quaternion closed, Quaternion open, float degreesPerSecond, float lockingAngle)
{
    private const float SameTurn = 0.999999f;

    /// <summary>True from the moment that it is told to close.</summary>
    public bool IsClosed { get; private set; } = true;

    public bool IsOpening { get; private set; }

    public bool IsClosing { get; private set; }

    public void Open() => (IsClosed, IsOpening, IsClosing) = (false, true, false);

    public void Close() => (IsClosed, IsClosing) = (true, true);

    /// <summary>Opens or closes it unless it is on its way there already.</summary>
    public void Show(bool isOpen)
    {
        if (IsClosed != isOpen)
            return;
        if (isOpen)
            Open();
        else
            Close();
    }

    /// <summary>Swings on for a frame, and tells whether it was still on its way.</summary>
    public bool Advance()
    {
        var isMoving = IsOpening || IsClosing;
        var step = degreesPerSecond * Time.Delta;
        if (IsOpening)
            IsOpening = !Swing(open, step);
        else if (IsClosing)
            IsClosing = !Swing(closed, step);
        return isMoving;
    }

    /// <summary>Closes it by some degrees, or opens it by less than none, and tells whether it is near enough to lock.</summary>
    public bool Turn(float degrees)
    {
        Swing(degrees > 0 ? closed : open, MathF.Abs(degrees));
        return Quaternion.Angle(part.LocalRotation, closed) < lockingAngle;
    }

    private bool Swing(Quaternion goal, float mostDegrees)
    {
        part.LocalRotation = Quaternion.Approach(part.LocalRotation, goal, mostDegrees);
        return MathF.Abs(Quaternion.Dot(part.LocalRotation, goal)) > SameTurn;
    }
}
