/*
 * Turns a lever through a series of angles and checks when LeverStateController reports a change.
 * The handle is wired while inactive, then turned by hand and stepped once per angle, so the
 * tracker sees one angle at a time.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Game.Tests;

public sealed class LeverTests : EngineTest
{
    [Fact]
    public void ALeverIsOnWhileItIsThrownAllTheWay()
    {
        var silence = new SoundClip("Silence", 1, static clip => new float[clip.Frames]);
        var handle = new SceneObject("Lever").Inactive();
        var lever = handle.Add(new LeverStateController
        {
            plmRotationTracker = handle.Add(new PLMRotationTracker { Axis = PLMAxis.X, MaximumAngle = 90, AngleThreshold = 1 }),
            handleRigidbody = handle.Add(new Body { IsKinematic = true }),
            grabbable = handle.Add(new PLMGrabbable()),
            audioEmiter = handle.Add(new AudioEmiter()),
            switchClip = silence,
            setClip = silence,
        });
        handle.SetActive(true);
        var changes = new List<(int Angle, bool IsOn)>();
        var angle = 0;
        // The lambda reads the variable at the moment of the event, so the angle has to be set
        // before the step that may raise it.
        lever.OnLeverStateChanged += isOn => changes.Add((angle, isOn));
        Step();
        foreach (var turned in new[] { 40, 78, 81, 90, 82, 78, 0 })
        {
            angle = turned;
            handle.Transform.LocalRotation = Quaternion.FromEuler(turned, 0, 0);
            Step();
        }

        // Neither the start at 0 nor 78 on the way up reports anything; 81 switches on. On the way
        // back 82 is still on and 78 is off, with one report for each change.
        Assert.Equal([(81, true), (78, false)], changes);
    }
}
