namespace Verdane.Game.UI;

/// <summary>Puts a dot where each hand's pointer meets a screen.</summary>
public sealed class UIDotController : Component
{
    /// <summary>The hands' pointers are numbered by side, the left one first.</summary>
    private const int LeftHandId = 0;

    [Wired] internal SceneObject UIPointerObjectLeft;
    [Wired] internal SceneObject UIPointerObjectRight;

    protected override void OnBeforeRender()
    {
        var pointers = Pointers.Source.Active;
        for (var index = 0; index < pointers.Count; index++)
        {
            var pointer = pointers[index];
            var dot = pointer.Id == LeftHandId ? UIPointerObjectLeft : UIPointerObjectRight;
            dot.SetActive(pointer is { Beam: not null, Hit: { IsUi: true, Object: not null } });
            dot.Transform.Position = pointer.Hit.Point;
        }
    }
}
