/*
 * Sets up a scene object in chained calls: each method writes to the object's transform, active
 * flag or layer at once and returns the same object, so a later call overwrites what an earlier
 * one set.
 */
namespace Verdane.Engine.Scenes;

/// <summary>Chainable set-up for scenes and templates: <c>root.Child("Lid").At(0, 1, 0).Turned(90)</c>. Poses are local.</summary>
public static class SceneObjectAuthoring
{
    extension(SceneObject self)
    {
        public SceneObject At(Vector3 position)
        {
            self.Transform.LocalPosition = position;
            return self;
        }

        public SceneObject At(float x, float y, float z) => self.At(new Vector3(x, y, z));

        public SceneObject At(Pose pose)
        {
            self.Transform.LocalPose = pose;
            return self;
        }

        public SceneObject Turned(float yaw, float pitch = 0, float roll = 0)
        {
            // Yaw comes first in the parameters but second in FromEuler, so Turned(90) passes (0,
            // 90, 0). The whole local rotation is replaced, not added to.
            self.Transform.LocalRotation = Quaternion.FromEuler(pitch, yaw, roll);
            return self;
        }

        public SceneObject Scaled(Vector3 scale)
        {
            self.Transform.LocalScale = scale;
            return self;
        }

        public SceneObject Scaled(float scale) => self.Scaled(new Vector3(scale));

        public SceneObject Inactive()
        {
            self.SetActive(false);
            return self;
        }

        /// <summary>Puts this object and everything below it on a layer.</summary>
        public SceneObject OnLayer(int layer)
        {
            self.Layer = layer;
            foreach (var child in self.Children)
                child.OnLayer(layer);
            return self;
        }
    }
}
