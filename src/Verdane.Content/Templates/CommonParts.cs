namespace Verdane.Content.Templates;

/// <summary>Small parts that scenes and templates of every area add to their objects.</summary>
internal static class CommonParts
{
    /// <summary>A sphere that blocks nothing and reports what enters it.</summary>
    public static SphereCollider AddTrigger(this SceneObject owner, float radius) =>
        owner.Add(new SphereCollider { Radius = radius, IsTrigger = true });

    /// <summary>A source heard from where its owner is, at full volume within a sixth of its reach.</summary>
    public static SoundSource AddSpeaker(this SceneObject owner, SoundClip? clip = null, float farDistance = 40) =>
        owner.Add(new SoundSource { Clip = clip, Positional = 1, NearDistance = farDistance / 6, FarDistance = farDistance });

    /// <summary>A sound that goes on at this place for as long as the object is active.</summary>
    public static SoundSource AddLoop(this SceneObject owner, SoundClip clip, float nearDistance, float farDistance) =>
        owner.Add(new SoundSource
        {
            Clip = clip,
            Loop = true,
            PlaysOnEnable = true,
            Positional = 1,
            NearDistance = nearDistance,
            FarDistance = farDistance,
        });

    /// <summary>An emitter with one sound of its own.</summary>
    public static AudioEmiter AddEmitter(this SceneObject owner, SoundClip clip) =>
        owner.Add(new AudioEmiter { audioSettings = new() { AudioClip = clip } });

    /// <summary>Shares the object with the room, in the charge of whoever runs the map.</summary>
    public static void RunByMaster(this SceneObject owner)
    {
        owner.Add(new NetObject());
        owner.Add(new TakeoverAuthoritySetter());
    }

    /// <summary>Shows a model and makes it as solid as it is on the island.</summary>
    public static SceneObject AddSolid(this SceneObject owner, Model model)
    {
        owner.Add(model);
        return owner.AddSolidParts(model);
    }

    /// <summary>Makes an object as solid as its model, which is shown already, is on the island.</summary>
    public static SceneObject AddSolidParts(this SceneObject owner, Model model)
    {
        foreach (var solid in model.MarksNamed(Mark.Solid))
            owner.Child("Solid", solid).OnLayer(LayerType.WorldCollision).Add(new BoxCollider { Size = solid.Size });
        return owner;
    }
}
