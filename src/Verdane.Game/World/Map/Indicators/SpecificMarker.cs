/*
 * Setup takes the pin's look from its target, Adjust rewrites the distance label, and
 * ChangeVisually switches the whole object on or off.
 */
namespace Verdane.Game.World;

/// <summary>A destination's pin, with its distance in whole metres.</summary>
public sealed class SpecificMarker : Component, ICustomMarker, INearMarker
{
    [Wired] internal Label distanceText;
    [Wired] internal ISpecificIndicatorIconChanger iconChanger;

    /// <summary>
    /// No distance is negative, so the first Adjust with the target ahead writes the label, even at
    /// 0 metres.
    /// </summary>
    private int shownMetres = -1;

    public Transform MarkerTransform => Transform;

    public bool DisplayOnlyWhenNear { get; init; }

    public void Setup(Transform obj) =>
        iconChanger.ChangeIcon(obj.Object.Get<ISpecificMarkerIconType>()?.IconType ?? SpecificMarkerIconType.Default);

    public void Adjust(Transform target)
    {
        var camera = CameraController.Instance.MainCamera.Transform;
        var toTarget = target.Position - camera.Position;
        var metres = (int)Vector3.Distance(target.Position, (PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot ?? camera).Position);
        // A target behind the camera leaves shownMetres as it was, so the label catches up once
        // the target is ahead again.
        if (metres == shownMetres || Vector3.Dot(toTarget, camera.Forward) <= 0)
            return;

        shownMetres = metres;
        distanceText.Text = metres > 0 ? $"{metres}m" : "";
    }

    public void ChangeVisually(bool visible) => Object.SetActive(visible);
}
