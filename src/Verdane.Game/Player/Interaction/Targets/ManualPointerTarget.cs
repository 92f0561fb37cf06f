namespace Verdane.Game.Player;

/// <summary>A target that only code makes interactable.</summary>
public sealed class ManualPointerTarget : PointerTarget
{
    protected override void OnEnable()
    {
        // Unlike other targets, waking is not enough.
    }
}
