/*
 * Locks the consumable's button while its cooldown runs. SetCooldown has to be called once to lock
 * and again to unlock, since nothing here watches the timer run out; OnCreate leaves the button
 * unlocked.
 */
namespace Verdane.Game.Hud;

/// <summary>The on-screen button that uses the chosen consumable, with its count and cooldown.</summary>
public sealed class ConsumableButtonController : Component
{
    [Wired] internal Image interactIcon;
    [Wired] internal BaseTimer cooldownTime;
    [Wired] internal TextController useAmount;
    [Wired] internal ClickedButtonInput inputInteraction;

    public void SetCooldown(float time, bool enable)
    {
        cooldownTime.Object.SetActive(enable);
        // The timer's object is activated first because this check reads it. Under a hidden parent
        // no timer starts, yet the button still locks.
        if (enable && cooldownTime.Object.IsActiveInHierarchy)
            cooldownTime.StartTimer(time);
        inputInteraction.Interactable = !enable;
    }

    public void SetupSecondInteraction(Sprite? icon, int ammount)
    {
        interactIcon.Sprite = icon;
        useAmount.SetText(ammount.ToString());
    }

    public void SetColorIcon(Color colorOverride) => interactIcon.Color = colorOverride;

    protected override void OnCreate() => SetCooldown(0, false);
}
