namespace Verdane.Game.UI;

/// <summary>Hands presses and taps on to whatever lies under this rectangle.</summary>
public sealed class UiRaycastPassthrough : Component, IPressTarget, ITapTarget
{
    public void OnPress(UiPointer pointer) => Receivers<IPressTarget>(pointer).ForEach(receiver => receiver.OnPress(pointer));

    public void OnRelease(UiPointer pointer) => Receivers<IPressTarget>(pointer).ForEach(receiver => receiver.OnRelease(pointer));

    public void OnTap(UiPointer pointer) => Receivers<ITapTarget>(pointer).ForEach(receiver => receiver.OnTap(pointer));

    private static List<T> Receivers<T>(UiPointer pointer) where T : class
    {
        var frontToBack = UiSystem.Current.Canvases.OrderBy(canvas => canvas.Order).SelectMany(canvas => canvas.Drawn).Reverse();
        return frontToBack
            .Where(rect => rect.Contains(pointer.Position))
            .Select(rect => (rect.GetInParents<T>() as Component)?.Object.GetAll<T>() ?? [])
            .FirstOrDefault(found => found.Count > 0 && !found.Exists(receiver => receiver is UiRaycastPassthrough)) ?? [];
    }
}
