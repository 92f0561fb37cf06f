/*
 * Puts the drawer on sliding joints when created, then compares its distance from shut with that
 * of the open position every frame. Opened and Closed are two latches rather than opposites:
 * setting one plays its sound, and it clears only when the drawer has passed the open position the
 * other way by a margin. Near that position both can be true, which keeps jitter there from
 * repeating the sounds.
 */
namespace Verdane.Game.Pellam;

/// <summary>A drawer, with a sound for each way.</summary>
public class PLMPhysicsDrawer : Component
{
    public PLMAxis Axis { get; set; }

    /// <summary>What the drawer is in; nothing for the world.</summary>
    public Body? ConnectedBody { get; set; }

    public float Spring { get; set; }

    public float Damper { get; set; } = 10;

    /// <summary>How far back it must go before it sounds again.</summary>
    public float SFXResetThreshold { get; set; } = 0.02f;

    public SoundClip? SFXOpened { get; set; }

    public SoundClip? SFXClosed { get; set; }

    /// <summary>Shut, in the parent's space.</summary>
    public Vector3 StartPosition { get; set; }

    public Vector3 EndPosition { get; set; }

    /// <summary>Beyond it the drawer is open.</summary>
    public Vector3 OpenPosition { get; set; }

    public bool Opened { get; private set; }

    public bool Closed { get; private set; }

    public Body Rigidbody { get; private set; } = null!;

    public void GetValues(out float distance, out float openDistance, out float resetDelta)
    {
        distance = MathF.Abs(Axis.CoordinateOf(Transform.LocalPosition - StartPosition));
        openDistance = MathF.Abs(Axis.CoordinateOf(OpenPosition - StartPosition));
        // The margin has to stay below openDistance, or no distance could be small enough to clear
        // Opened. An openDistance of 0.01 gives a margin of 0.005.
        resetDelta = openDistance < SFXResetThreshold ? openDistance / 2 : SFXResetThreshold;
    }

    protected override void OnCreate()
    {
        Rigidbody = Require<Body>();
        new SliderJoints(Rigidbody, Axis, ConnectedBody, StartPosition, EndPosition).Drive(Spring, Damper);
        GetValues(out var distance, out var openDistance, out _);
        // The joints have just placed the body at StartPosition, so a drawer normally begins
        // Closed, and no sound is played for it.
        Opened = openDistance < distance;
        Closed = openDistance > distance;
    }

    protected override void OnFrame()
    {
        GetValues(out var distance, out var openDistance, out var resetDelta);
        if (!Opened && distance > openDistance)
        {
            Opened = true;
            SFXPlayer.Current?.PlaySFX(SFXOpened, Transform.Position);
        }
        else if (!Closed && distance < openDistance)
        {
            Closed = true;
            SFXPlayer.Current?.PlaySFX(SFXClosed, Transform.Position);
        }
        else if (distance < openDistance - resetDelta)
        {
            // With openDistance 0.1 and a margin of 0.02, Opened clears below 0.08 and Closed
            // clears above 0.12.
            Opened = false;
        }
        else if (distance > openDistance + resetDelta)
        {
            Closed = false;
        }
    }
}
