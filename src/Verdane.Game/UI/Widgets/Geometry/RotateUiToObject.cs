/*
 * Copies only the Z angle, so the target's other two angles become zero. useGlobalRotation chooses
 * global or local angles for both reading and writing, and reverseRotation turns 30 degrees into
 * -30.
 */
namespace Verdane.Game.UI;

/// <summary>Gives one rectangle the turn of another.</summary>
public sealed class RotateUiToObject : Component
{
    [Wired] internal UiRect target;
    [Wired] internal UiRect objectWithRotation;
    internal bool useGlobalRotation;
    internal bool reverseRotation;
    internal bool rotateOnStart;

    public void Rotate()
    {
        var source = objectWithRotation.Transform;
        var angle = Scalar.Wrap((useGlobalRotation ? source.Euler : source.LocalEuler).Z, 360);
        var turn = new Vector3(0, 0, reverseRotation ? -angle : angle);
        if (useGlobalRotation)
            target.Transform.Euler = turn;
        else
            target.Transform.LocalEuler = turn;
    }

    protected override void OnStart()
    {
        if (rotateOnStart)
            Rotate();
    }
}
