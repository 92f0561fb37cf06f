/*
 * Submits on the press instead of the tap, then refuses input while fillImage fills up over the
 * cooldown. Click starts the rest, OnFrame advances it, and FinishFilling ends it and raises
 * onCooldownFinished.
 */
namespace Verdane.Game.UI;

/// <summary>A button that acts as it is pressed, and then rests for a moment.</summary>
public sealed class ButtonWithCooldown : Button
{
    public readonly WiredEvent onCooldownFinished = new();

    internal float cooldown = 0.75f;
    [Wired] internal Image fillImage;

    private float cooldownTimer;
    private bool isOnCooldown;

    public override void OnPress(UiPointer pointer)
    {
        base.OnPress(pointer);
        Submit();
    }

    /// <summary>The press has already counted.</summary>
    public override void OnTap(UiPointer pointer)
    {
    }

    /// <summary>
    /// Ends the rest without raising the event, which is how OnDisable makes the button usable
    /// again.
    /// </summary>
    public void StopFilling() => (isOnCooldown, fillImage.Fill, Interactable) = (false, 0, true);

    public void FinishFilling()
    {
        StopFilling();
        onCooldownFinished.Raise();
        cooldownTimer = 0;
    }

    protected override void Click()
    {
        base.Click();
        // The click may have switched the button off; a rest begun now would undo what OnDisable
        // has reset.
        if (!IsLive)
            return;

        (isOnCooldown, Interactable, cooldownTimer) = (true, false, 0);
        // Finishes at once, rather than leaving OnFrame to divide by zero.
        if (cooldown <= 0)
            FinishFilling();
    }

    protected override void OnFrame()
    {
        if (!isOnCooldown)
            return;

        cooldownTimer += Time.Delta;
        // With a cooldown of 0.75, 0.3 seconds fill 0.4 of the image.
        fillImage.Fill = Scalar.Clamp01(cooldownTimer / cooldown);
        if (cooldownTimer >= cooldown)
            FinishFilling();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        StopFilling();
    }
}
