/*
 * Builds the text systems that show hits and gains, and hands them to a single
 * InfoParticlesController. Looks pairs each UnitInfoType with a text template and an offset, and
 * Add turns each row into a child object with its own system and enters that in the controller's
 * list. Text makes the template, a world text that is also listed with its pool object.
 */
namespace Verdane.Content.Scenes;

/// <summary>The numbers that float above enemies.</summary>
internal static class FloatingNumbers
{
    /// <summary>Only sideways: they rise fast enough to leave room for the next.</summary>
    private static readonly MinMax<Vector3> Scatter = new(new(-0.3f, 0, 0), new(0.3f, 0, 0));

    private static readonly (UnitInfoType Type, Template Text, Vector3 Offset)[] Looks =
    [
        (UnitInfoType.Damage, Text("Damage", Color.White, 0.36f), Vector3.Zero),
        (UnitInfoType.Headshot, Text("Headshot", Theme.Danger, 0.46f), Vector3.Zero),
        (UnitInfoType.Critical, Text("Critical", Color.Hex(0xFF9A3C), 0.46f), Vector3.Zero),
        (UnitInfoType.Currency, Text("Gold", Theme.Gold, 0.3f), new(-0.6f, -0.9f, 0)),
        (UnitInfoType.Exp, Text("Experience", Theme.Experience, 0.3f), new(0.6f, -0.9f, 0)),
    ];

    public static void Add(SceneDraft scene)
    {
        var numbers = scene.Add(new InfoParticlesController());
        foreach (var (type, text, offset) in Looks)
        {
            var source = numbers.Object.Child(text.Name).At(offset);
            // The offset also decides the kind: exactly zero makes a hit, with scatter, no sign
            // and 0.8 s, and anything else a reward, with a plus sign, 1.1 s and no scatter.
            // Damage moved off centre would thus turn into a reward.
            var isHit = offset == Vector3.Zero;
            numbers.particleSystemInfos.Add(new(type, source.Add(new TextParticlesSystemController
            {
                particle = text,
                capacity = 16,
                lifetime = isHit ? 0.8f : 1.1f,
                prefix = isHit ? "" : "+",
                randomizer = isHit ? source.Add(new TextParticlePositionRandomizer { offsetRange = Scatter }) : null,
            })) { isReward = !isHit });
        }
    }

    private static Template Text(string name, Color color, float metres) => new(name + "Number", root =>
    {
        var text = root.Add(new WorldText { Metres = metres, Color = color, FacesCamera = true, ShowsThroughWalls = true });
        root.Add(new PoolCanvasObject { additionalComponents = [text] });
    });
}
