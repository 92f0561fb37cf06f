namespace Verdane.Engine.UI;

/// <summary>One mouse, finger or beam. Its source aims and presses it; it sends the events and is their argument.</summary>
public class UiPointer(int id)
{
    public const int MouseId = -1;

    private const float DragPixels = 8;
    private const float DragDegrees = 1;

    private readonly List<SceneObject> hovered = [];
    private SceneObject? tapped;
    private SceneObject? draggable;
    private Vector3 pressPoint;

    /// <summary>A finger's id, or <see cref="MouseId"/>.</summary>
    public int Id => id;

    /// <summary>How far off a control it still meets it, as a share of the screen's height. A fingertip covers what it points at.</summary>
    public float Breadth { get; init; }

    /// <summary>Where it is on the screen, in pixels from the bottom left.</summary>
    public Vector2 Position { get; private set; }

    public Vector2 Delta { get; private set; }

    public Vector2 PressPosition { get; private set; }

    /// <summary>The beam of a pointer held in the world; null for one on the screen.</summary>
    public Ray? Beam { get; private set; }

    public PointerHit Hit { get; private set; }

    public bool IsDown { get; private set; }

    public SceneObject? Pressed { get; private set; }

    public SceneObject? Dragged { get; private set; }

    private Vector2 Wheel { get; set; }

    /// <summary>Where it points in a rectangle's own space; false when it misses the rectangle's plane.</summary>
    public bool PointIn(UiRect rect, out Vector2 local) =>
        Beam is { } beam ? rect.FromRay(beam, out local) : rect.FromScreen(Position, out local);

    public void AimAt(Vector2 screenPoint)
    {
        var hit = Pointers.HitThroughWindow(screenPoint, Breadth * Display.Height);
        Go(hit.BoardPixel ?? screenPoint);
        Hover(hit);
        Drag(Delta != Vector2.Zero, Vector2.Distance(Position, PressPosition) > DragPixels * Display.Height / UiCanvas.DesignSize.Y);
    }

    public void AimAlong(Ray beam, float reach)
    {
        var hit = Pointers.HitAlong(beam, reach);

        // On the board it is as good as a mouse, and so is a drag that has left it.
        if (hit.BoardPixel is { } pixel)
            Go(pixel);
        else if (!IsDown || Beam is not null)
            Beam = beam;
        Hover(hit);
        Drag(moved: true, Vector3.Angle(Hit.Point - beam.Origin, pressPoint - beam.Origin) > DragDegrees);
    }

    public void SetDown(bool down)
    {
        if (down && !IsDown)
            Press();
        else if (!down && IsDown)
            Release(completes: true);
    }

    public void Scroll(Vector2 notches)
    {
        if (notches != Vector2.Zero)
        {
            Wheel = notches;
            Send<IWheelTarget>(Nearest<IWheelTarget>(), static (target, pointer) => target.OnWheel(pointer, pointer.Wheel));
        }
    }

    /// <summary>Takes the pointer away: what it holds is released without a tap, and nothing stays hovered.</summary>
    public void Withdraw()
    {
        if (IsDown)
            Release(completes: false);

        Hover(default);
    }

    private void Go(Vector2 pixel) => (Delta, Position, Beam) = (pixel - Position, pixel, null);

    private void Send<T>(SceneObject? owner, Action<T, UiPointer> call)
    {
        for (var i = 0; owner.Exists() && i < owner.Components.Length; i++)
        {
            if (owner.Components[i] is { IsLive: true } and T target)
            {
                try
                {
                    call(target, this);
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, owner);
                }
            }
        }
    }

    private SceneObject? Nearest<T>()
    {
        for (var candidate = Hit.Object; candidate.Exists(); candidate = candidate.Parent)
        {
            foreach (var component in candidate.Components)
            {
                if (component is { IsLive: true } and T)
                    return candidate;
            }
        }

        return null;
    }

    private void Hover(PointerHit hit)
    {
        Hit = hit;
        for (var i = hovered.Count - 1; i >= 0; i--)
        {
            var left = hovered[i];
            if (hit.Object?.IsInside(left) != true)
            {
                hovered.RemoveAt(i);
                Send<IHoverTarget>(left, static (target, pointer) => target.OnHoverEnd(pointer));
            }
        }

        for (var entered = hit.Object; entered is not null && !hovered.Contains(entered); entered = entered.Parent)
        {
            hovered.Add(entered);
            Send<IHoverTarget>(entered, static (target, pointer) => target.OnHoverStart(pointer));
        }
    }

    private void Press()
    {
        (IsDown, PressPosition, pressPoint, Delta) = (true, Position, Hit.Point, Vector2.Zero);
        (Pressed, tapped, draggable) = (Nearest<IPressTarget>(), Nearest<ITapTarget>(), Nearest<IDragTarget>());
        Focus.NotePress(Hit.Object?.GetInParents<Control>());
        Send<IPressTarget>(Pressed, static (target, pointer) => target.OnPress(pointer));
    }

    private void Drag(bool moved, bool isFar)
    {
        if (!IsDown || !moved || !draggable.Exists())
            return;

        if (Dragged is null && (isFar || draggable.Get<IDragTarget>() is { DragsAtOnce: true }))
        {
            Dragged = draggable;
            Send<IDragTarget>(Dragged, static (target, pointer) => target.OnDragStart(pointer));

            // Scrolling a list by one of its buttons must not click the button.
            tapped = tapped == Dragged ? tapped : null;
            if (Pressed?.IsInside(Dragged) == true && Pressed != Dragged)
            {
                Send<IPressTarget>(Pressed, static (target, pointer) => target.OnRelease(pointer));
                Pressed = null;
            }
        }

        Send<IDragTarget>(Dragged, static (target, pointer) => target.OnDragMove(pointer));
    }

    private void Release(bool completes)
    {
        IsDown = false;
        Send<IPressTarget>(Pressed, static (target, pointer) => target.OnRelease(pointer));
        if (completes && tapped == Nearest<ITapTarget>())
            Send<ITapTarget>(tapped, static (target, pointer) => target.OnTap(pointer));


        Send<IDragTarget>(Dragged, static (target, pointer) => target.OnDragEnd(pointer));
        Pressed = Dragged = tapped = draggable = null;
    }
}
