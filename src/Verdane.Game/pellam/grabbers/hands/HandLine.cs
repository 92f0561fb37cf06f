namespace Verdane.Game.Pellam;

/// <summary>Holds a rod or a rail anywhere along the line of its grab point.</summary>
internal sealed class HandLine(PLMHandGrabber hand)
{
    /// <summary>Whether the hand holds a line.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>Where the hand holds the thing, relative to its position and turn.</summary>
    public Vector3 Anchor(PLMGrabbable grabbable) => grabbable.Transform.Pose.Inverted * hand.GrabPoint!.Position;

    /// <summary>The joint's axis, which a loose hand slides along and turns about.</summary>
    public Vector3 Axis(Transform carrier) => Vector3.UnitX;

    /// <summary>Finds where and how the hand takes the line, before the joint is made.</summary>
    public void Take(PLMGrabbable grabbable)
    {
    }

    /// <summary>Lets a hand whose grip is relaxed slide along the line, once the joint is made.</summary>
    public void Loosen()
    {
    }

    /// <summary>At every physics step.</summary>
    public void Update()
    {
    }

    public void Forget() => IsHeld = false;
}
