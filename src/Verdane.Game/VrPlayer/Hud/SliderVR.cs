namespace Verdane.Game.VrPlayer;

/// <summary>A slider for pointing rays, which stays put once the ray points at nothing.</summary>
public sealed class SliderVR : Slider
{
    public override void OnDragMove(UiPointer pointer)
    {
        if (pointer.Hit.Object is not null)
            base.OnDragMove(pointer);
    }
}
