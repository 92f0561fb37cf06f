namespace Verdane.Game.Pellam;

/// <summary>Tells one flick or quick move of a hand from the next: it must come to rest in between.</summary>
internal sealed class WristFlick
{
    private bool canFlick;
    private bool canMove;

    public bool Check(PLMForceGrabber grabber)
    {
        var (turn, speed) = (grabber.AngularVelocityMagnitude, grabber.VelocityMagnitude);
        var flicked = canFlick && turn > grabber.FlickStartThreshold;
        canFlick = !flicked && (canFlick || turn < grabber.FlickEndThreshold);

        canMove |= speed < grabber.QuickMoveResetThreshold;
        var moved = canMove && speed > grabber.QuickMoveThreshold;
        canMove &= !moved;
        return flicked || moved;
    }
}
