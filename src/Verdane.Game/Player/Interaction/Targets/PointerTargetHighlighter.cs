/*
 * Keeps two flags, detected and hovered, from which RefreshOutline picks the colour and width of
 * the outline; hovering wins over detection. Widths change through a single fade routine, which
 * each new fade replaces. The info panel follows hovering alone, and shownInfo remembers what was
 * shown until HideInfo removes it. Blocking, attaching, enabling and disabling all reset the whole
 * state through DisableAllVisuals.
 */
namespace Verdane.Game.Player;

/// <summary>Outlines a target thinly while it is in sight, and boldly, under a panel with its name, while it is selected.</summary>
public sealed class PointerTargetHighlighter : Component, IHighlightableObject
{
    [Wired] internal Outline outline;
    internal Color detectionHighlightColor = Color.White.WithAlpha(0.75f);
    internal Color hoverHighlightColor = Color.Hex(0xffc04a);
    internal float minOutlineWidth;
    internal float detectionOutlineWidth = 2;
    internal float hoverOutlineWidth = 3.5f;
    internal float outlineFadeDuration = 0.2f;
    internal bool isTextDisabled;
    internal ItemBehavior? itemBehavior;
    internal AttachableItem? attachable;
    internal IItemInfoDisplayable? itemInfo;

    private bool isHighlightBlocked;
    private bool isDetected;
    private bool isHovered;
    private Routine? fade;
    private IInGameItemDisplayable? shownInfo;

    public bool IsHighlightBlocked => isHighlightBlocked || itemBehavior is { IsEquipped: true } or { IsBeingHidden: true };

    public void OnDetectEnter()
    {
        // A detection that comes while blocked is stored as false, so lifting the block does not
        // bring the outline back; that takes another call.
        isDetected = !IsHighlightBlocked;
        RefreshOutline();
    }

    public void OnDetectExit()
    {
        isDetected = false;
        RefreshOutline();
    }

    public void OnHoverEnter(bool canInteract)
    {
        if (IsHighlightBlocked)
            return;
        isHovered = true;
        RefreshOutline();
        if (isTextDisabled)
            return;

        shownInfo = itemInfo?.GetInfo();
        if (shownInfo is not null)
            ItemInfoViewManager.Instance.ShowItemInfo(Transform, shownInfo, canInteract);
    }

    public void OnHoverExit()
    {
        // Unlike entering, leaving ignores the block, so the panel is cleared in any case. A
        // target that is still detected falls back to the thin outline.
        isHovered = false;
        HideInfo();
        RefreshOutline();
    }

    public void SetHighlightBlocked(bool isBlocked)
    {
        isHighlightBlocked = isBlocked;
        if (isBlocked)
            DisableAllVisuals();
    }

    public void DisableVisualEffects() => SetHighlightBlocked(true);

    public void RemoveListeners() => attachable?.OnAttach -= DisableAllVisuals;

    public void HideOutline() => FadeTo(minOutlineWidth);

    protected override void OnEnable()
    {
        DisableAllVisuals();
        attachable?.OnAttach += DisableAllVisuals;
    }

    protected override void OnDisable()
    {
        RemoveListeners();
        DisableAllVisuals();
    }

    private void DisableAllVisuals()
    {
        // A fade left running would set the width again on its next step.
        fade?.Stop();
        (isDetected, isHovered) = (false, false);
        outline.Width = minOutlineWidth;
        outline.Enabled = false;
        HideInfo();
    }

    private void HideInfo()
    {
        if (shownInfo is not null)
            ItemInfoViewManager.Current?.RemoveItemInfo(Transform, shownInfo);
        shownInfo = null;
    }

    private void RefreshOutline()
    {
        if (!isHovered && !isDetected)
        {
            HideOutline();
            return;
        }

        outline.Enabled = true;
        outline.Color = isHovered ? hoverHighlightColor : detectionHighlightColor;
        FadeTo(isHovered ? hoverOutlineWidth : detectionOutlineWidth);
    }

    private void FadeTo(float width)
    {
        fade?.Stop();
        // A disabled outline has nothing to fade out, which is why RefreshOutline enables it
        // before it asks for a width.
        if (IsLive && outline.Enabled)
            fade = StartRoutine(Fade(width));
    }

    private IEnumerator<Wait> Fade(float width)
    {
        for (var elapsed = 0f; elapsed < outlineFadeDuration; elapsed += Time.Delta)
        {
            // Each step starts from the present width, not the first one, so the change is quicker
            // than linear: with a duration of 0.2, the step at 0.05 closes a quarter of the
            // remaining gap and the step at 0.1 half of it.
            outline.Width = float.Lerp(outline.Width, width, elapsed / outlineFadeDuration);
            yield return Wait.Frame;
        }

        // The loop ends short of the full width, and a duration of zero skips it altogether, so
        // the exact value is set here.
        outline.Width = width;
        outline.Enabled = width != minOutlineWidth;
    }
}
