namespace Verdane.Game.Pellam;

/// <summary>A hand's beam, along its object's forward, which works the panels that stand in the world.</summary>
public class PLMUIPointer : Component
{
    public PLMHandSide HandSide { get; set; }

    /// <summary>Shows the beam while it is on something.</summary>
    [Wired] public LineVisual Line { get; set; }

    public UiPointer Pointer
    {
        get => field ??= new UiPointer(IdOf(HandSide));
        set;
    }

    public PLMController Controller => PLMInputManager.Instance.GetController(HandSide);

    /// <summary>What the beam is on.</summary>
    public SceneObject? CurrentUIElement => Pointer.Hit is { IsUi: true, Object: { } hit } ? hit : null;

    /// <summary>Where the beam ends.</summary>
    public Vector3 PointerWorldPosition => Pointer.Hit.Point;

    public static int IdOf(PLMHandSide side) => UiPointer.MouseId - 1 - (int)side;

    public virtual void Process(float reach, PLMButtons pressButton)
    {
        Pointer.AimAlong(new Ray(Transform.Position, Transform.Forward), reach);
        Pointer.SetDown(PLMController.GetButtonState(HandSide, pressButton).Active);
    }

    protected override void OnEnable() => PLMInputModule.Current?.AddPointer(this);

    protected override void OnLateFrame()
    {
        Line.Enabled = CurrentUIElement is not null;
        Line.PointCount = 2;
        (Line.Points[0], Line.Points[1]) = (Transform.Position, PointerWorldPosition);
    }

    protected override void OnDisable()
    {
        PLMInputModule.Current?.RemovePointer(this);
        Pointer.Withdraw();
        Line.Enabled = false;
    }
}
