namespace Verdane.Game.Pellam;

/// <summary>On a grabbable: lets sockets hold it, and says how it sits in them.</summary>
public class PLMSocketable : Component
{
    /// <summary>This object's own unless it is set.</summary>
    public PLMGrabbable? Grabbable { get; set; }

    /// <summary>What comes to lie on the socket, turned as the socket is.</summary>
    public Transform? SocketOrientation { get; set; }

    /// <summary>Multiplies the size that a socket gives it.</summary>
    public float SocketScale { get; set; } = 1;

    public Vector3 CounterScale { get; set; } = Vector3.One;

    /// <summary>Measured in place of what is drawn.</summary>
    public BoxCollider? ScaleOverride { get; set; }

    public SoundClip? SocketedClip { get; set; }

    public SoundClip? UnsocketedClip { get; set; }

    /// <summary>While any of these is held, no socket takes this.</summary>
    public PLMGrabbable[] LinkedGrabbables { get; set; } = [];

    public bool AnyLinkedGrabbablesHeld
    {
        get
        {
            foreach (var linked in LinkedGrabbables)
            {
                if (linked.Exists() && linked.IsBeingHeld)
                    return true;
            }

            return false;
        }
    }

    protected override void OnStart() => Grabbable ??= Get<PLMGrabbable>();
}
