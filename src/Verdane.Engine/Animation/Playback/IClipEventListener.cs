namespace Verdane.Engine.Animation;

/// <summary>A component that hears the clip events of the <see cref="MotionPlayer"/> on its object, even while disabled.</summary>
public interface IClipEventListener
{
    /// <summary>Only fills the table: it is also called on dormant objects, to see which events they expect.</summary>
    void ListenTo(ClipEventTable events);
}
