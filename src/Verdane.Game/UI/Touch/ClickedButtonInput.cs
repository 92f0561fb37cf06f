namespace Verdane.Game.UI;

/// <summary>Presses its control for two physics steps at each tap.</summary>
public sealed class ClickedButtonInput : TouchButtonInput, ITapTarget
{
    public void OnTap(UiPointer pointer)
    {
        if (TryPress() && IsLive)
            StartRoutine(ReleaseSoon());
    }

    private IEnumerator<Wait> ReleaseSoon()
    {
        yield return Wait.PhysicsStep;
        yield return Wait.PhysicsStep;
        OnManualDisable();
    }
}
