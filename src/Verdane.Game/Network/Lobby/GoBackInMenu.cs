/*
 * Joins BackStack while enabled and asks it every frame for the escape press, which then leads to
 * prevPanel.
 */
namespace Verdane.Game.Network;

/// <summary>Makes the escape button lead from a panel to the one before it.</summary>
public sealed class GoBackInMenu : Component
{
    internal SceneObject? prevPanel;
    internal SceneObject? backButton;
    internal SceneObject? panelToGoBackFrom;

    public void GoBack()
    {
        // Without panelToGoBackFrom, the panel being left is this component's own object.
        if (prevPanel is not null)
            (panelToGoBackFrom ?? Object).SwitchTo(prevPanel);
    }

    protected override void OnEnable() => BackStack.Push(this);

    protected override void OnFrame()
    {
        // The press is taken even when prevPanel is null and GoBack does nothing.
        if (BackStack.TryTakePress(this))
            GoBack();
    }

    protected override void OnDisable() => BackStack.Remove(this);

    protected override void OnStart()
    {
        if (prevPanel is null)
            backButton?.SetActive(false);
    }
}
