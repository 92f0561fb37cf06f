namespace Verdane.Engine.Rendering;

/// <summary>What the last frame cost. All zero when headless.</summary>
public record struct RenderStats
{
    public static RenderStats Last => RenderWorld.Current.Stats;

    /// <summary>Calls to the device, shadows included.</summary>
    public int DrawCalls { get; set; }

    /// <summary>Runs of calls that share a material.</summary>
    public int Batches { get; set; }

    /// <summary>Calls for which another shader was needed than for the one before.</summary>
    public int ShaderChanges { get; set; }

    public int Triangles { get; set; }

    public int Vertices { get; set; }

    /// <summary>Time spent culling and handing the work to the device.</summary>
    public float SubmitMilliseconds { get; set; }

    /// <summary>What the device took over a recent frame. Only a development build measures it.</summary>
    public float GpuMilliseconds { get; set; }

    /// <summary>Time since the frame before.</summary>
    public float FrameMilliseconds { get; set; }
}
