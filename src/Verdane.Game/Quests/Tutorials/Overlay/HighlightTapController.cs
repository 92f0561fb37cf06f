namespace Verdane.Game.Quests;

/// <summary>Draws the eye to a button with a shine and a tapping hand.</summary>
public sealed class HighlightTapController : Component
{
    internal ButtonShineEffect? effect;
    [Wired] internal UiRect shineTarget;
    internal MotionPlayer? animator;

    public void StartAnimating()
    {
        Object.SetActive(true);
        effect?.Object.SetActive(true);
        effect?.SetShineEffectTarget(shineTarget, 1);
        animator?.Object.SetActive(true);
    }

    protected override void OnDisable()
    {
        effect?.Object.SetActive(false);
        animator?.Object.SetActive(false);
        effect?.RemoveShineEffectFromTarget();
    }
}
