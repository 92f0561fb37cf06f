namespace Verdane.Content.Screens;

/// <summary>Gives a cell that handles its own taps the looks and the focus of a control. The confirm key counts as a tap.</summary>
public sealed class FocusableTile : Control
{
    public override void Submit() => GetInParents<ITapTarget>()?.OnTap(new UiPointer(UiPointer.MouseId));
}
