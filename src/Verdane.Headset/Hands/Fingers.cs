namespace Verdane.Headset;

/// <summary>
/// The fingers on a controller: what they are to press, and how it vibrates under them. They take their time to close, which nobody has to
/// wait for.
/// </summary>
internal sealed class Fingers
{
    private const float SecondsToSqueeze = 0.07f;

    /// <summary>A shorter buzz would not be seen.</summary>
    private const float ShortestBuzz = 0.12f;

    private float grip;
    private float trigger;
    private bool isPulling;
    private float buzz;
    private float buzzesUntil;

    /// <summary>From an open hand (0) to a fist (1).</summary>
    public float Grip { get; set; }

    /// <summary>Whether they have become a fist.</summary>
    public bool AreClosed => grip >= 1;

    public float Trigger { get; set; }

    /// <summary>Whether the trigger is not back yet from the last pull.</summary>
    public bool ArePulling => trigger > 0;

    /// <summary>Whether the index finger is held out, off the trigger.</summary>
    public bool IsOut { get; set; }

    public Vector2 Stick { get; set; }

    public bool StickClick { get; set; }

    public bool Menu { get; set; }

    public bool Primary { get; set; }

    public bool Secondary { get; set; }

    /// <summary>How strongly the controller vibrates, from 0 to 1.</summary>
    public float Buzz => Time.SteadyNow < buzzesUntil ? buzz : 0;

    public void Feel(float strength, float seconds)
    {
        if (seconds > 0 && strength >= Buzz)
            (buzz, buzzesUntil) = (strength, Time.SteadyNow + MathF.Max(seconds, ShortestBuzz));
    }

    /// <summary>Lets go at once, as fingers do that what they hold pulls open.</summary>
    public void Open() => Grip = grip = 0;

    /// <param name="isPointing">Whether the index finger rests beside the trigger, until it pulls.</param>
    public void Press(XrHand device, bool isPointing, bool isHolding, float elapsed)
    {
        grip = Scalar.Approach(grip, Grip, elapsed / SecondsToSqueeze);

        // A finger that has begun to pull goes through with it, however short the click was.
        isPulling = (isPulling || Trigger > 0) && trigger < 1;
        trigger = Scalar.Approach(trigger, isPulling ? 1 : Trigger, elapsed / SecondsToSqueeze);

        device.Grip.Write(grip);
        device.Trigger.Write(trigger);
        device.Stick.Write(Stick);
        device.StickClick.Write(StickClick);
        device.Menu.Write(Menu);
        device.Primary.Write(Primary);
        device.Secondary.Write(Secondary);
        device.Find("triggerTouched")!.Write(!(isPointing || IsOut) || trigger > 0);
        device.Find("primaryTouch")!.Write(isHolding);
    }
}
