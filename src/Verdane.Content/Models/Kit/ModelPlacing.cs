namespace Verdane.Content.Models;

/// <summary>Puts models on scene objects.</summary>
public static class ModelPlacing
{
    extension(SceneObject owner)
    {
        public MeshVisual Add(Model model) => owner.Add(new MeshVisual(model.Mesh, model.Material));

        /// <summary>A new child at one of a model's marks.</summary>
        public SceneObject Child(string name, Mark mark)
        {
            var child = owner.Child(name);
            child.Transform.LocalPosition = mark.Position;
            child.Transform.LocalRotation = mark.Rotation;
            return child;
        }
    }
}
