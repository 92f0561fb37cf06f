namespace Verdane.Engine.Input;

/// <summary>What a finger did in this frame.</summary>
public enum FingerStage
{
    Landed,
    Moved,
    Resting,
    Lifted,

    /// <summary>Taken away by the system; unlike a lift, this must not click anything.</summary>
    Lost,
}
