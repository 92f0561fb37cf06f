namespace Verdane.Game.UI;

/// <summary>Takes presses and taps, and has whatever lies under it take them too.</summary>
public sealed class UiRaycastPassthrough : Component, IPressTarget, ITapTarget
{
    private readonly Dictionary<UiPointer, List<IPressTarget>> held = [];
    private SceneObject? pressed;

    public void OnPress(UiPointer pointer)
    {
        pressed = Under(pointer);
        held[pointer] = Receivers<IPressTarget>(pressed);
        held[pointer].ForEach(receiver => receiver.OnPress(pointer));
    }

    /// <summary>What was pressed is let go, wherever the pointer is by then.</summary>
    public void OnRelease(UiPointer pointer)
    {
        if (held.Remove(pointer, out var receivers))
            receivers.ForEach(receiver => receiver.OnRelease(pointer));
    }

    public void OnTap(UiPointer pointer)
    {
        if (Under(pointer) == pressed)
            Receivers<ITapTarget>(pressed).ForEach(receiver => receiver.OnTap(pointer));
    }

    protected override void OnDisable() => held.Keys.ToList().ForEach(OnRelease);

    /// <summary>What the pointer would have met without this.</summary>
    private static SceneObject? Under(UiPointer pointer) =>
        Pointers.AllAt(pointer.Position).FirstOrDefault(static hit => hit.Get<UiRaycastPassthrough>() is null);

    private static List<T> Receivers<T>(SceneObject? hit) where T : class =>
        (hit?.GetInParents<T>() as Component)?.Object.GetAll<T>() ?? [];
}
