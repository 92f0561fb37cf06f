namespace Verdane.Game.Hud;

/// <summary>Points at a wheel in the world with the dominant hand. Letting go of the button that holds it open chooses.</summary>
public sealed class DirectionalPositionItemWheelInput : ItemWheelInputBase
{
    [Wired] internal ActionReference itemChangeAction;
    internal SelectionPointerBase? selectionPointer;

    /// <summary>In metres from the hub. Any nearer, the hand points at nothing.</summary>
    internal float pointerDistanceMin = 0.03f;
    internal float pointerDistanceMax = 0.3f;

    private Transform? selectingHandPointer;
    private bool hasBeenAtHub;

    private List<PointerWithAngle> Pointers => field ??= [new PointerWithAngle(selectionPointer?.Transform ?? Transform, 0)];

    protected override void OnStart() => itemChangeAction.Action?.Cancelled += Choose;

    protected override void OnEnable() =>
        (selectingHandPointer, hasBeenAtHub) = (PlayerIdentity.LocalPlayerInstance?.DominantHand.pointer, false);

    protected override void OnFrame()
    {
        if (!selectingHandPointer.Exists())
            return;

        var (normal, aim) = (Transform.Forward, selectingHandPointer.Forward);
        var distance = Vector3.Dot(Transform.Position - selectingHandPointer.Position, normal) / Vector3.Dot(aim, normal);
        if (!float.IsFinite(distance) || distance <= 0)
            return;

        var offset = selectingHandPointer.Position + aim * distance - Transform.Position;
        var isActive = offset.Length() > pointerDistanceMin;
        if (isActive)
        {
            Pointers[0].Angle = Vector3.SignedAngle(Vector3.Up, offset, -normal);
            RaiseWeaponButtonsHover(Pointers);
        }
        else if (!hasBeenAtHub)
        {
            // What a hand only passed on its way up to the wheel is not meant. From here on, the last sector stays chosen.
            hasBeenAtHub = true;
            RaiseWeaponButtonsHover([]);
        }

        selectionPointer?.SetColor(isActive ? selectionPointer.ActiveColor : selectionPointer.InactiveColor);
        selectionPointer?.Transform.Position = Transform.Position + offset.LimitedTo(pointerDistanceMax);
    }

    protected override void OnDestroy() => itemChangeAction.Action?.Cancelled -= Choose;

    private void Choose(BoundAction action)
    {
        if (!UiWindow.IsUIClosed() || !Object.IsActiveInHierarchy)
            return;
        RaiseWeaponButtonUp();
        RaiseWeaponCircleDisabled();
        Object.SetActive(false);
    }
}
