namespace Verdane.Game.Shops;

/// <summary>Turns the shop's weapon model as the player drags across it.</summary>
public sealed class RotateWeaponController : Component, IDragTarget
{
    public bool DragsAtOnce => true;

    public void OnDragStart(UiPointer pointer) => OnDragMove(pointer);

    public void OnDragMove(UiPointer pointer) => MenuModelsController.Instance.weaponModel.RotateWeapon(-pointer.Delta.X);

    public void OnDragEnd(UiPointer pointer)
    {
    }
}
