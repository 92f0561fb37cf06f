namespace Verdane.Game.UI;

/// <summary>Sends the movement of the centre of two or more fingers inside its area.</summary>
public sealed class GesturesTouchFieldInput : TouchControl
{
    [Wired] internal UiRect touchArea;

    private Vector2 touchesPreviousCenter;
    private int previousCount;

    public override void OnManualDisable()
    {
        previousCount = 0;
        Send(Vector2.Zero);
    }

    protected override void OnFrame()
    {
        var sum = Vector2.Zero;
        var count = 0;
        foreach (var finger in Inputs.Touch.Fingers)
        {
            if (finger.IsDown && touchArea.Contains(finger.Position))
            {
                sum += finger.Position;
                count++;
            }
        }

        if (count >= 2)
            Follow(sum / count, count);
        else if (previousCount > 0)
            OnManualDisable();
    }

    private void Follow(Vector2 center, int count)
    {
        // A finger that lands or lifts shifts the centre, which is no gesture.
        Send(count == previousCount ? center - touchesPreviousCenter : Vector2.Zero);
        touchesPreviousCenter = center;
        previousCount = count;
    }
}
