namespace Verdane.Game.VrPlayer;

/// <summary>Turns a new arrival towards what there is to see, behind a black screen.</summary>
public sealed class PlayerStartRotationSetter : Component
{
    [Wired] internal Transform target;
    [Wired] internal SceneObject blackScreen;

    /// <summary>Until the headset has been found, and then until it shows the new view.</summary>
    internal float setupTime = 0.3f;
    internal float disableBlackScreenDelay = 0.1f;

    protected override void OnCreate() => blackScreen.SetActive(true);

    protected override void OnStart() => StartRoutine(Turn());

    private IEnumerator<Wait> Turn()
    {
        yield return Wait.Seconds(setupTime);
        Transform.Rotation = Quaternion.Look((target.Position - Transform.Position).Flat);
        yield return Wait.Seconds(disableBlackScreenDelay);
        blackScreen.SetActive(false);
    }
}
