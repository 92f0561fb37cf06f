/*
 * Turns queues of batches into instanced draw calls. Send uploads a queue's instances and must
 * come before Prepare, which binds the mesh, picks the shader variant and applies the material;
 * Issue then makes the call. Draw runs all three over a queue, while a pass that needs its own
 * uniforms calls them itself and sets these between Prepare and Issue. The variant and material
 * last applied are remembered, so neighbouring batches that share them skip that work. Bones,
 * Camera and CutsAway have to be set by the caller before the batches that depend on them.
 */
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>Draws batches of meshes with the surface shader, one instanced call a batch.</summary>
internal sealed unsafe class BatchDrawer
{
    /// <summary>The bit of the stencil that says where a figure is seen.</summary>
    public const uint FigureBit = 2;

    private const uint FirstInstanceAttribute = 7;

    /// <summary>Few enough that the meshes among them take little memory while they are prepared together.</summary>
    private const int BatchesAtOnce = 24;

    private readonly GraphicsDevice device;
    private readonly GL gl;
    private readonly ShaderFamily shaders;
    private readonly GpuBuffer instanceBuffer;
    private readonly GpuBuffer boneBuffer;
    private readonly uint boneTexture;
    private readonly List<(GpuMesh Copy, Mesh Mesh, bool ShapeOnly)> newMeshes = [];
    /// <summary>
    /// What the current program was last set up for. The default has no material, so it matches no
    /// batch and forces a full setup.
    /// </summary>
    private (ShaderVariant Variant, Material? Material) applied;
    private ShaderProgram program = null!;

    public BatchDrawer(GraphicsDevice device)
    {
        this.device = device;
        gl = device.Gl;
        shaders = new ShaderFamily(device, "surface");
        instanceBuffer = new GpuBuffer(gl, BufferTargetARB.ArrayBuffer);
        boneBuffer = new GpuBuffer(gl, BufferTargetARB.TextureBuffer);
        boneTexture = gl.GenTexture();
    }

    /// <summary>Whose picture is drawn.</summary>
    public Camera Camera { get; set; } = null!;

    /// <summary>Whether what stands in front of the focus opens up.</summary>
    public bool CutsAway { get; set; }

    /// <summary>Whether what is drawn notes in the stencil where it is a figure, and where it hides one.</summary>
    public bool MarksFigures
    {
        get;
        set
        {
            field = value;
            device.Set(EnableCap.StencilTest, value);
            if (value)
                gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        }
    }

    public void SendBones(ReadOnlySpan<AffineRows> bones)
    {
        // With no bones, the buffer and its binding stay as they were.
        if (!bones.IsEmpty)
        {
            boneBuffer.Write(bones);
            gl.ActiveTexture(TextureUnit.Texture0 + TextureUnits.Bones);
            gl.BindTexture(TextureTarget.TextureBuffer, boneTexture);
            // Each texel holds four floats, so the shader fetches a bone row by row.
            gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, boneBuffer.Handle);
        }
    }

    /// <summary>Draws a whole queue. The pass says whether that is lit, into the shadow map, or as an outline.</summary>
    public void Draw(BatchQueue queue, ShaderVariant pass)
    {
        Send(queue);
        var batches = queue.Batches;
        for (var i = 0; i < batches.Length && !device.IsBrokenOff; i++)
        {
            // New meshes are prepared just ahead of their use: 60 batches give groups starting at
            // 0, 24 and 48, the last of 12.
            if (i % BatchesAtOnce == 0)
                PrepareNewMeshes(batches[i..Math.Min(i + BatchesAtOnce, batches.Length)], pass);

            Prepare(batches[i], pass);
            // The last surface to pass the depth test decides the pixel: a skinned batch writes 2
            // and any other 0, so a wall drawn in front of a figure wipes out its mark.
            if (MarksFigures)
                gl.StencilFunc(StencilFunction.Always, (batches[i].Style & DrawStyle.Skinned) != 0 ? (int)FigureBit : 0, FigureBit);
            Issue(batches[i]);
        }
    }

    /// <summary>Sends the copies of the batches that are about to be prepared.</summary>
    public void Send(BatchQueue queue)
    {
        // Other passes may have changed the program or blending since the last queue, so nothing
        // counts as applied any more.
        applied = default;
        if (!queue.Instances.IsEmpty)
            instanceBuffer.Write(queue.Instances);
    }

    /// <summary>Sets up a batch of the queue last sent, so that each copy can be drawn a number of times in a row.</summary>
    public ShaderProgram Prepare(DrawBatch batch, ShaderVariant pass, uint repeats = 1)
    {
        var mesh = device.Meshes[batch.Mesh];
        mesh.Bind(batch.Mesh, shapeOnly: !pass.IsLit);
        // With base instances the draw call names the first copy and the attributes can stay at 0.
        // Without them, the attributes themselves must be moved to the batch's first copy.
        var copies = (First: device.HasBaseInstance ? 0 : batch.First, repeats);
        // The pointers belong to the mesh's vertex array, so they are set again only when this
        // mesh last read from another place or with other repeats. Bind has to come first, or
        // another mesh's pointers would be changed.
        if (mesh.CopiesRead != copies)
        {
            mesh.CopiesRead = copies;
            PointAtCopies(copies.First, repeats);
        }

        // The bone count comes from the mesh, so one material can need several variants.
        var variant = VariantFor(batch, pass) with { BonesPerVertex = (batch.Style & DrawStyle.Skinned) != 0 ? mesh.BonesPerVertex : 0 };
        if (applied != (variant, batch.Material))
        {
            device.Stats.ShaderChanges += applied.Variant != variant ? 1 : 0;
            applied = (variant, batch.Material);
            program = shaders.Use(variant);
            Apply(batch.Material, isOutline: pass.Features == ShaderFeatures.Outlining);
        }

        // A mirrored transform reverses the winding of its triangles, and without this swap
        // culling would remove the wrong side.
        gl.FrontFace((batch.Style & DrawStyle.Mirrored) != 0 ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        return program;
    }

    public void Issue(DrawBatch batch, int repeats = 1)
    {
        var part = batch.Mesh.Part(batch.Slot);
        var copies = batch.Count * repeats;
        // The start is a byte offset into the bound index buffer, passed as a pointer: index 300
        // becomes 1200.
        var (count, start, first) = ((uint)part.IndexCount, part.FirstIndex * sizeof(uint), (uint)batch.First);
        if (device.HasBaseInstance)
        {
            // OpenGL divides only the instance number by the divisor and then adds the base. With
            // 8 repeats, instances 0 to 7 read copy first, and 8 to 15 read first + 1, so first
            // needs no scaling.
            gl.DrawElementsInstancedBaseInstance(GLEnum.Triangles, count, GLEnum.UnsignedInt, (void*)start, (uint)copies, first);
        }
        else
        {
            gl.DrawElementsInstanced(GLEnum.Triangles, count, GLEnum.UnsignedInt, (void*)start, (uint)copies);
        }

        device.CountDraw(part.IndexCount / 3 * copies, Math.Min(part.IndexCount, batch.Mesh.VertexCount) * copies);
    }

    /// <summary>Packs the meshes that the device has yet to be sent. An arrival shows dozens of them at once, so all cores share the work.</summary>
    private void PrepareNewMeshes(ReadOnlySpan<DrawBatch> batches, ShaderVariant pass)
    {
        foreach (var batch in batches)
        {
            var (copy, shapeOnly) = (device.Meshes[batch.Mesh], !pass.IsLit);
            if (copy.IsNew(shapeOnly))
                newMeshes.Add((copy, batch.Mesh, shapeOnly));
        }

        // A single new mesh gains nothing from being shared out and goes on to Bind as it is.
        if (newMeshes.Count > 1)
            Parallel.ForEach(newMeshes, static entry => entry.Copy.Prepare(entry.Mesh, entry.ShapeOnly));
        // The list is reused, and emptying it lets go of the meshes.
        newMeshes.Clear();
    }

    /// <summary>
    /// Keeps the variants few by asking only for what a batch needs. Passes that are not lit add
    /// nothing but wind, which moves the shape and so must match in shadows and outlines; Prepare
    /// adds the bones.
    /// </summary>
    private ShaderVariant VariantFor(DrawBatch batch, ShaderVariant pass)
    {
        var material = batch.Material;
        var features = When(material.Wind != 0, ShaderFeatures.Windy);
        if (!pass.IsLit)
            return new ShaderVariant(pass.Features | features);

        features |= When(material.Texture is not null, ShaderFeatures.Textured)
            | When(material.IsBlended, ShaderFeatures.Blended)
            | When(material is { IsGround: true, IsLit: true }, ShaderFeatures.Ground)
            | When(!material.IsBlended && (batch.Style & DrawStyle.Fading) != 0, ShaderFeatures.Dissolving)
            | When(CutsAway && (batch.Style & DrawStyle.Obstructing) != 0, ShaderFeatures.Obstructing);
        // An unlit material drops the features and shadow taps of the pass, so it shares one
        // variant across all lighting settings.
        return material.IsLit
            ? pass with { Features = features | pass.Features | When(material.Gloss > 0, ShaderFeatures.Glossy) }
            : new ShaderVariant(features);
    }

    private static ShaderFeatures When(bool condition, ShaderFeatures feature) => condition ? feature : ShaderFeatures.None;

    /// <summary>
    /// The order and types must follow the fields of DrawInstance. The repeats become the divisor,
    /// which makes that many instances in a row read the same copy.
    /// </summary>
    private void PointAtCopies(int first, uint repeats)
    {
        instanceBuffer.Bind();
        var stride = sizeof(DrawInstance);
        var layout = new AttributeLayout(gl, stride, FirstInstanceAttribute, first * stride, instancesPerItem: repeats);
        layout.Floats(4);
        layout.Floats(4);
        layout.Floats(4);
        layout.Bytes(asFractions: true);
        layout.Bytes(asFractions: true);
        layout.Floats(1);
    }

    private void Apply(Material material, bool isOutline)
    {
        device.Stats.Batches++;
        program.Set("materialColor", material.Color);
        program.Set("overlay", new Vector4(ViewBlock.Rgb(material.Overlay), material.OverlayAmount));
        program.Set("emission", new Vector4(ViewBlock.Linear(material.Emission), material.Glow));
        program.Set("uvTransform", new Vector4(material.TextureScale, material.TextureOffset.X, material.TextureOffset.Y));
        // A sink distance of 4 is sent as 0.25, and one of 0 or less as 0 instead of a division by
        // zero.
        program.Set("swaying", new Vector2(material.Wind, material.SinkDistance > 0 ? 1 / material.SinkDistance : 0));
        program.Set("finish", new Vector4(
            material.Gloss, material.IsFogged ? 1 : 0, material.Blend == BlendMode.Additive ? 0 : 1, material.StandingWater));
        if (material.Texture is not null)
            device.Bind(material.Texture, TextureUnits.Picture);

        device.Set(EnableCap.CullFace, !material.IsDoubleSided);
        device.SetBlend(isOutline ? BlendMode.Alpha : material.Blend);
        // An outline ignores the material's own depth rules. OutlinePass sets depth again after
        // Prepare, since this method is skipped when the material is already applied.
        if (material.IgnoresDepth && !isOutline)
            device.SetDepthBeyond(material.HiddenWithin, Camera);
        else
            device.SetDepth(test: !isOutline, write: !material.IsBlended);
    }
}
