namespace Verdane.Game.Pellam;

/// <summary>Part of a gun's model that moves along a straight track, between two local positions.</summary>
public class PLMGunPart : Component
{
    public Vector3 ForwardPosition { get; set; }

    public Vector3 BackwardPosition { get; set; }

    public virtual void Animate(float percent, CycleDirection direction) => Move(percent);

    /// <summary>0 is forward and 1 is back.</summary>
    public void Move(float percent)
    {
        if (!float.IsNaN(percent))
            Transform.LocalPosition = Vector3.Mix(ForwardPosition, BackwardPosition, percent);
    }
}
