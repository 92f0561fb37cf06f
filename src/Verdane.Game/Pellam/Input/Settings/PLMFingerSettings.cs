/*
 * Turns grip, trigger and touch readings into one curl per finger, as a weighted sum clamped to 0
 * to 1. Each input has a weight for each finger; Evaluate writes the sums into the caller's array,
 * while the totals add up one finger's weights over the inputs. The weights of a new instance are
 * zero until they are set or Reset fills them in.
 */
namespace Verdane.Game.Pellam;

/// <summary>How touches, grip and trigger curl the fingers of an empty hand.</summary>
public sealed class PLMFingerSettings : DataAsset
{
    public bool OverrideThumb { get; set; } = true;

    public bool OverrideIndex { get; set; } = true;

    public bool OverrideTriggerGrab { get; set; } = true;

    public bool KnucklesOverrideThumb { get; set; } = true;

    public bool KnucklesOverrideIndex { get; set; }

    /// <summary>Whether the grip curls the last three fingers of controllers that sense each finger by themselves.</summary>
    public bool KnucklesOverrideGripFingers { get; set; }

    public PLMTouchWeight JoystickTouchWeight { get; set; }

    public PLMTouchWeight TrackpadTouchWeight { get; set; }

    public PLMTouchWeight PrimaryTouchWeight { get; set; }

    public PLMTouchWeight SecondaryTouchWeight { get; set; }

    public PLMTouchWeight TriggerTouchWeight { get; set; }

    public PLMTouchWeight GripWeight { get; set; }

    public PLMTouchWeight TriggerWeight { get; set; }

    /// <summary>
    /// The curl with all inputs at full, before clamping: after Reset the thumb has 3 and the index
    /// 1.25.
    /// </summary>
    public float ThumbTotal => Total(0);

    public float IndexTotal => Total(1);

    public float MiddleTotal => Total(2);

    public float RingTotal => Total(3);

    public float PinkyTotal => Total(4);

    /// <summary>The weights that suit most hands.</summary>
    public void Reset()
    {
        // The other override flags keep the values they had.
        OverrideThumb = OverrideIndex = true;
        JoystickTouchWeight = default;
        TrackpadTouchWeight = PrimaryTouchWeight = SecondaryTouchWeight = new PLMTouchWeight(Thumb: 1);
        TriggerTouchWeight = new PLMTouchWeight(Index: 0.25f);
        TriggerWeight = new PLMTouchWeight(Index: 1);
        GripWeight = new PLMTouchWeight(Middle: 1, Ring: 1, Pinky: 1);
    }

    public void Evaluate(
        float[] curls, float grip, float trigger,
        bool triggerTouch, bool primaryTouch, bool secondaryTouch, bool trackpadTouch, bool joystickTouch, bool knuckles)
    {
        // With knuckles set and KnucklesOverrideGripFingers off, just the thumb and index are
        // computed; the other three keep what the caller put in the array and are merely clamped.
        var count = knuckles && !KnucklesOverrideGripFingers ? 2 : curls.Length;
        for (var finger = 0; finger < curls.Length; finger++)
        {
            if (finger < count)
            {
                // After Reset, a touched trigger at 0.5 gives the index 0.5 * 1 + 0.25 = 0.75; at
                // 1 the sum is 1.25, which the clamp cuts to 1.
                curls[finger] = grip * GripWeight[finger] + trigger * TriggerWeight[finger]
                    + (joystickTouch ? JoystickTouchWeight[finger] : 0)
                    + (trackpadTouch ? TrackpadTouchWeight[finger] : 0)
                    + (primaryTouch ? PrimaryTouchWeight[finger] : 0)
                    + (secondaryTouch ? SecondaryTouchWeight[finger] : 0)
                    + (triggerTouch ? TriggerTouchWeight[finger] : 0);
            }

            curls[finger] = Scalar.Clamp(curls[finger], 0, 1);
        }
    }

    private float Total(int finger) =>
        JoystickTouchWeight[finger] + TrackpadTouchWeight[finger] + PrimaryTouchWeight[finger] + SecondaryTouchWeight[finger]
        + TriggerTouchWeight[finger] + GripWeight[finger] + TriggerWeight[finger];
}
