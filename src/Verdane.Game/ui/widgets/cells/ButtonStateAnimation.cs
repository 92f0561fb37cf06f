/*
 * Every setter goes through Show, which clears the triggers of all looks on the one player before
 * it fires the wanted one.
 */
namespace Verdane.Game.UI;

/// <summary>Switches a cell or a button between its animated looks.</summary>
public sealed class ButtonStateAnimation : Component, IMotionDriver
{
    public static readonly TriggerParameter Normal = new("Normal");
    public static readonly TriggerParameter Highlighted = new("Highlighted");
    public static readonly TriggerParameter Selected = new("Selected");
    public static readonly TriggerParameter Disabled = new("Disabled");
    public static readonly TriggerParameter CustomState0 = new("CustomState0");

    /// <summary>
    /// Show clears just what is listed here, and DrivenParameters reports the same list, so a new
    /// look must be added here too. The array has to stay below the triggers, because static fields
    /// are initialised in textual order.
    /// </summary>
    private static readonly TriggerParameter[] Looks = [Normal, Highlighted, Selected, Disabled, CustomState0];

    [Wired] internal MotionPlayer animator;

    public IEnumerable<MotionParameter> DrivenParameters => Looks;

    public void SetNormal() => Show(Normal);

    public void SetHighlight() => Show(Highlighted);

    public void SetSelect() => Show(Selected);

    public void SetDisabled() => Show(Disabled);

    /// <summary>
    /// Only state 0 has a look; any other number leaves the current one as it is.
    /// </summary>
    public void SetCustomState(int state)
    {
        if (state == 0)
            Show(CustomState0);
    }

    /// <summary>Of several looks asked for within a frame, the last one counts.</summary>
    private void Show(TriggerParameter look)
    {
        foreach (var other in Looks)
            animator.Clear(other);
        animator.Fire(look);
    }
}
