/*
 * Makes the bare hand, forearm and sleeve of one side, each when its property is first read and
 * then kept. Make runs the right-hand modelling code for both sides, mirrors the result for the
 * left, and binds it to that side's skeleton.
 */
namespace Verdane.Content.Models;

/// <summary>The meshes of one first-person hand, made on first use.</summary>
public sealed class HandModel
{
    /// <summary>
    /// The last ring of HandMesh.Forearm, and so the furthest that it can be asked for.
    /// </summary>
    private const float ToElbow = 0.329f;

    private readonly Lazy<Mesh> bare;
    private readonly Lazy<Mesh> forearm;
    private readonly Lazy<Mesh> sleeve;

    internal HandModel(bool isLeft)
    {
        IsLeft = isLeft;
        bare = Make("hand", HandMesh.Build);
        forearm = Make("forearm", m => HandMesh.Forearm(m, Color.White, -0.004f, ToElbow, 0).Mottle(0.02f));
        sleeve = Make("sleeve", m =>
        {
            HandMesh.Forearm(m, Color.White, 0.012f, ToElbow, 0.008f).Mottle(0.03f);
            // A short, darker cuff, 2.5 mm further out than the sleeve so that it shows.
            HandMesh.Forearm(m, new Color(0.8f, 0.8f, 0.8f), 0.008f, 0.036f, 0.0105f);
        });
    }

    public bool IsLeft { get; }

    public Skeleton Skeleton => HandRig.For(IsLeft);

    public Mesh Bare => bare.Value;

    public Mesh Forearm => forearm.Value;

    /// <summary>White, to be tinted like the garment that it belongs to.</summary>
    public Mesh Sleeve => sleeve.Value;

    private Lazy<Mesh> Make(string name, Action<MeshBuilder> build) => new(() =>
    {
        var fullName = $"{(IsLeft ? "Left" : "Right")} {name}";
        var m = new MeshBuilder(Hash.Of(fullName));
        build(m);
        // Mirrors the finished mesh, to match the mirrored skeleton whose bind poses follow.
        if (IsLeft)
            m.All.Scale(-1, 1, 1);
        var mesh = m.ToMesh(fullName);
        mesh.BindPoses = [.. Skeleton.InverseRestMatrices];
        return mesh;
    });
}
