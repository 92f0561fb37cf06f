namespace Verdane.Game.UI;

/// <summary>Lets a second tap on a text field put the on-screen keyboard away.</summary>
public sealed class KeybordFixerInputField : Component, ITapTarget
{
    private bool shouldBeOpen;

    public void OnTap(UiPointer pointer)
    {
        if (shouldBeOpen)
            Require<TextField>().EndEditing();
        else
            shouldBeOpen = true;
    }

    protected override void OnCreate() => Require<TextField>().EditingEnded.Add(_ => shouldBeOpen = false);
}
