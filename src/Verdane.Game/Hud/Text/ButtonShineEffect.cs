/*
 * Moves an image across a target from left to right, waits timeInterval seconds and starts over.
 * Setup hangs the image under the target and makes sure that a mask clips it there; Restart puts
 * it back at the left end. OnFrame switches between sweeping and waiting by isShining. The
 * component remembers a mask it added itself, so that it removes only that one.
 */
namespace Verdane.Game.Hud;

/// <summary>A gleam that sweeps over a button again and again to draw the eye.</summary>
public sealed class ButtonShineEffect : Component
{
    private const float HidingOffset = 0.75f;
    private const float DeltaTimeMultiplicator = 100;
    private const float VerticalOffset = 20;

    [Wired] internal UiRect shineImage;
    internal UiRect? shineTarget;
    internal float timeInterval = 1;
    internal float shineSpeed = 2;

    private UiMask? addedMask;
    private bool isShining = true;
    private float timeCounter;

    /// <summary>
    /// How far from the centre a sweep starts and ends. A target 200 wide gives -150 to 150, which
    /// takes 1.5 seconds at the default speed of 200 units a second.
    /// </summary>
    private float Reach => HidingOffset * (shineTarget?.Width ?? 0);

    public void SetShineEffectTarget(UiRect target, float shineSpeed)
    {
        shineTarget = target;
        this.shineSpeed = shineSpeed;
        Setup();
    }

    public void RemoveShineEffectFromTarget()
    {
        RemoveAddedMask();
        // Brings the image back under this object, so that it no longer hangs on the former
        // target.
        shineImage.Object.SetParent(Object, keepWorldPose: false);
        Object.SetActive(false);
    }

    protected override void OnStart() => Setup();

    protected override void OnEnable() => Restart();

    protected override void OnFrame()
    {
        if (isShining)
        {
            isShining = shineImage.Offset.X < Reach;
            if (isShining)
                shineImage.Offset += Vector2.UnitX * shineSpeed * DeltaTimeMultiplicator * Time.Delta;
        }
        else if ((timeCounter += Time.Delta) > timeInterval)
        {
            Restart();
        }
    }

    private void Setup()
    {
        if (shineTarget is null)
            return;
        // A mask left on a former target goes first. One on the same target is kept, and the check
        // below then finds it and adds no second.
        if (addedMask?.Object != shineTarget.Object)
            RemoveAddedMask();
        if (shineTarget.Get<UiMask>() is null)
            addedMask = shineTarget.Object.Add(new UiMask());

        // Read before the new parent and anchors can affect it, and written back through
        // SizeOffset.
        var width = shineImage.Width;
        shineImage.Object.SetParent(shineTarget.Object, keepWorldPose: false);
        shineImage.Sizing = shineImage.Sizing with { Floats = true };
        shineImage.AnchorMin = new Vector2(0.5f, 0);
        shineImage.AnchorMax = new Vector2(0.5f, 1);
        shineImage.SizeOffset = new Vector2(width, 2 * VerticalOffset);
        Restart();
    }

    private void Restart()
    {
        timeCounter = 0;
        isShining = true;
        shineImage.Offset = new Vector2(-Reach, 0);
    }

    private void RemoveAddedMask()
    {
        addedMask.OrNull()?.DestroyComponentNow();
        addedMask = null;
    }
}
