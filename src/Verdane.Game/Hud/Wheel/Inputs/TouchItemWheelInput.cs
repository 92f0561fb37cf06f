/*
 * Follows one gesture from press to release. OnPress shows the wheel, drags highlight the sector
 * under the finger, and OnRelease either closes the wheel, with or without a choice, or sets
 * isClicked after a tap on the hub, which keeps it open for a second touch. While isClicked is
 * set, OnFrame watches for a finger that lands outside the ring and closes without a choice.
 */
namespace Verdane.Game.Hud;

/// <summary>
/// A button that unfolds into a wheel. Hold, drag and let go to choose in one gesture, or tap it to keep the wheel open.
/// </summary>
public sealed class TouchItemWheelInput : ItemWheelInputBase, IDragTarget
{
    [Wired] internal UiRect circleButton;
    [Wired] internal EquipmentSlotButton weaponButtonFirst;
    [Wired] internal UiRect mainRect;
    [Wired] internal SceneObject weaponButtonsParent;
    internal float timeToDetectHoldingTouch = 1;

    /// <summary>Hidden while the wheel is open.</summary>
    internal List<SceneObject> objectToDisable = [];

    private float startTouchTime;
    private int? clickedID;
    private bool isClicked;
    private bool wasQuestPanelOpened;

    public bool DragsAtOnce => true;

    private List<PointerWithAngle> Pointers => field ??= [new PointerWithAngle(Transform, 0)];
    private float InnerRadius => circleButton.Width / 2;
    /// <summary>
    /// The ring is one button deep: a hub 100 wide and buttons of 80 put it between 50 and 130 from
    /// the centre.
    /// </summary>
    private float OuterRadius => InnerRadius + weaponButtonFirst.Width;

    public override void OnPress(UiPointer pointer)
    {
        startTouchTime = Time.Now;
        clickedID = pointer.Id;
        SetWheelShown(true);
    }

    public override void OnRelease(UiPointer pointer)
    {
        if (pointer.Id != clickedID)
            return;
        var distance = TryHover(pointer);
        // A finger dragged out of the hub may let go even past the ring and still choose the last
        // sector it crossed. On a wheel that was tapped open, a release past the ring chooses
        // nothing.
        if (isClicked ? distance <= OuterRadius : distance >= InnerRadius)
            RaiseWeaponButtonUp();

        var isTapOnCenter = Time.Now - startTouchTime <= timeToDetectHoldingTouch && distance < InnerRadius;
        // A first short tap on the hub keeps the wheel open; a second one finds isClicked set and
        // closes it.
        isClicked = isTapOnCenter && !isClicked;
        if (!isClicked)
            Close();
    }

    public void OnDragStart(UiPointer pointer) => TryHover(pointer);

    public void OnDragMove(UiPointer pointer) => TryHover(pointer);

    public void OnDragEnd(UiPointer pointer) { }

    /// <summary>A wheel that was tapped open gives way to whatever the player does next.</summary>
    protected override void OnFrame()
    {
        if (!isClicked)
            return;
        foreach (var finger in Inputs.Touch.Fingers)
        {
            if (finger.Stage == FingerStage.Landed && mainRect.FromScreen(finger.Position, out var point) && point.Length() > OuterRadius)
            {
                Close();
                return;
            }
        }
    }

    private void Close()
    {
        isClicked = false;
        RaiseWeaponCircleDisabled();
        SetWheelShown(false);
    }

    /// <returns>The pointer's distance from the centre.</returns>
    private float TryHover(UiPointer pointer)
    {
        pointer.PointIn(mainRect, out var point);
        var distance = point.Length();
        if (distance >= InnerRadius && distance <= OuterRadius)
        {
            Pointers[0].Angle = Vector2.SignedAngle(point, Vector2.UnitY);
            RaiseWeaponButtonsHover(Pointers);
        }

        return distance;
    }

    private void SetWheelShown(bool isShown)
    {
        weaponButtonsParent.SetActive(isShown);
        // A second press on an open wheel finds these objects already hidden. The |= keeps what
        // the first press saw, so that Close shows them again.
        wasQuestPanelOpened |= isShown && objectToDisable.Exists(other => other.IsActive);
        if (wasQuestPanelOpened)
            objectToDisable.ForEach(other => other.SetActive(!isShown));
    }
}
