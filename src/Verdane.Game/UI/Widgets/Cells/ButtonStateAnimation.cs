namespace Verdane.Game.UI;

/// <summary>Switches a cell or a button between its animated looks.</summary>
public sealed class ButtonStateAnimation : Component, IMotionDriver
{
    public static readonly TriggerParameter NormalHash = new("Normal");
    public static readonly TriggerParameter HighlightedHash = new("Highlighted");
    public static readonly TriggerParameter SelectedHash = new("Selected");
    public static readonly TriggerParameter DisabledHash = new("Disabled");
    public static readonly TriggerParameter CustomState0Hash = new("CustomState0");

    private static readonly TriggerParameter[] Looks = [NormalHash, HighlightedHash, SelectedHash, DisabledHash, CustomState0Hash];

    [Wired] internal MotionPlayer animator;

    public IEnumerable<MotionParameter> DrivenParameters => Looks;

    public void SetNormal() => Show(NormalHash);

    public void SetHighlight() => Show(HighlightedHash);

    public void SetSelect() => Show(SelectedHash);

    public void SetDisabled() => Show(DisabledHash);

    public void SetCustomState(int state)
    {
        if (state == 0)
            Show(CustomState0Hash);
    }

    /// <summary>Gives the button a look. If several are asked for within a frame, the last one counts.</summary>
    private void Show(TriggerParameter look)
    {
        foreach (var other in Looks)
            animator.Clear(other);
        animator.Fire(look);
    }
}
