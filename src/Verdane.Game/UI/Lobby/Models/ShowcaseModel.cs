namespace Verdane.Game.UI;

/// <summary>Turns a working item into a model for the menus.</summary>
internal static class ShowcaseModel
{
    /// <summary>Makes it motionless, untouchable, and visible to the stage's camera.</summary>
    public static void Prepare(SceneObject model, SceneObject stage)
    {
        model.SetParent(stage, keepWorldPose: false);
        model.Transform.LocalPosition = Vector3.Zero;
        model.Hierarchy().ForEach(part => part.Layer = stage.Layer);
        model.GetAllInChildren<Collider>(includeInactive: true).ForEach(collider => collider.Enabled = false);
        model.GetAllInChildren<Body>(includeInactive: true).ForEach(body => body.IsKinematic = true);
    }

    public static Bounds BoundsOf(SceneObject model)
    {
        var bounds = Bounds.Around(model.Transform.Position, Vector3.Zero);
        foreach (var visual in model.GetAllInChildren<MeshVisual>())
        {
            if (visual.Enabled)
                bounds = bounds.Including(visual.Bounds);
        }

        return bounds;
    }
}
