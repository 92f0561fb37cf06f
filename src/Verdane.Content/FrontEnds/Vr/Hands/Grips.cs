namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The ways in which a hand takes hold.</summary>
internal static class Grips
{
    private static readonly FingerShape Straight = new(-8, 2, 2);
    private static readonly FingerShape Curled = new(88, 104, 62);
    private static readonly FingerShape ThumbOut = new(-16, 8, 4, 34, 14);
    private static readonly FingerShape ThumbRound = new(34, 58, 46, 34, 64);

    /// <summary>Through the guard. It feels for nothing, since it would stop at the guard.</summary>
    private static readonly FingerShape OnTrigger = new(-4, 77, 18, 21);

    /// <summary>The whole hand round a handle, a can or a ball.</summary>
    public static readonly Grip Wrap = new(Fanned(ThumbOut, Straight), Fanned(ThumbRound, Curled));

    /// <summary>The whole hand round something thin, on which the thumb lies above the other fingers.</summary>
    public static readonly Grip Fist = Wrap with
    {
        Open = Wrap.Open with { Thumb = new(0, 36, 16, 39, 72) }, Closed = Wrap.Closed with { Thumb = new(6, 74, 48, 39, 68) },
    };

    /// <summary>A fist with the first finger on a trigger, and the thumb along the frame. There may be a magazine just ahead.</summary>
    public static readonly Grip Trigger = new(
        Fanned(new(34, 42, 12, 41, 99), new(12, 48, 16)) with { Index = OnTrigger },
        Wrap.Closed with { Thumb = new(42, 80, 45, 41, 99), Index = OnTrigger });

    /// <summary>Four fingers behind something thin, and the thumb in front of it.</summary>
    public static readonly Grip Edge = new(
        Fanned(new(-20, 50, 0, 48, 6), new(44, 6, 4), fan: 2), Fanned(new(16, 62, 34, 44, 54), new(104, 34, 16), fan: 2));

    /// <summary>Between the thumb and the first two fingers.</summary>
    public static readonly Grip Pinch = new(
        new(new(16, -6, 0, 4, 74), new(28, 26, 10), new(30, 28, 12), new(44, 46, 26), new(50, 54, 30)),
        new(new(38, 16, 20, 2, 80), new(62, 66, 40), new(64, 68, 40), new(58, 64, 36), new(64, 70, 40)),
        HasPalm: false);

    /// <summary>Two fingers round a string.</summary>
    public static readonly Grip Hook = new(
        new(new(4, 16, 14, 12, 30), new(14, 40, 20), new(16, 42, 22), new(20, 46, 24), new(60, 80, 50)),
        new(new(4, 16, 14, 12, 30), new(22, 80, 60), new(24, 82, 60), new(28, 84, 60), new(60, 80, 50)),
        HasPalm: false);

    /// <summary>Where the pads meet in <see cref="Pinch"/>, and the way from the thumb's to the finger's.</summary>
    public static readonly Vector3 PinchPoint = new(-0.037f, 0.028f, 0.030f);

    public static readonly Vector3 PinchAxis = new Vector3(0.57f, -0.2f, 0.79f).Normalized;

    /// <summary>Where the string lies in <see cref="Hook"/>.</summary>
    public static readonly Vector3 HookPoint = new(-0.012f, 0.018f, 0.052f);

    private static HandShape Fanned(FingerShape thumb, FingerShape finger, float fan = 0) => new(
        thumb, finger with { Spread = fan * 1.4f }, finger with { Spread = fan * 0.4f }, finger with { Spread = -fan * 0.6f },
        finger with { Spread = -fan * 1.8f });
}
