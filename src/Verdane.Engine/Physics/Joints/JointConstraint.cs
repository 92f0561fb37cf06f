using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Jitter2;
using Jitter2.Dynamics.Constraints;

namespace Verdane.Engine.Physics;

/// <summary>
/// Plugs <see cref="JointEquations"/> into Jitter's solver. Jitter's own constraints fix their frames from the pose they are made in
/// and have no drive with a target velocity, so they cannot be edited live the way a hand's joint is.
/// </summary>
internal sealed unsafe class JointConstraint : Constraint<JointConstraint.Slot>
{
    private static readonly uint Dispatch = RegisterFullConstraint(&Prepare, &Iterate);

    public void Bind(JointEquations equations) => Data.Equations = new WeakGCHandle<JointEquations>(equations);

    public void Unbind() => Data.Equations.Dispose();

    protected override void Create()
    {
        DispatchId = Dispatch;
        base.Create();
    }

    private static void Prepare(ref ConstraintData data, in TimeStep time) =>
        EquationsOf(ref data)?.Prepare(ref data.Body1.Data, ref data.Body2.Data, time.SubstepDt);

    private static void Iterate(ref ConstraintData data, in TimeStep time) =>
        EquationsOf(ref data)?.Iterate(ref data.Body1.Data, ref data.Body2.Data);

    private static JointEquations? EquationsOf(ref ConstraintData data) =>
        Unsafe.As<ConstraintData, Slot>(ref data).Equations.TryGetTarget(out var equations) ? equations : null;

    /// <summary>The constraint's unmanaged memory. Jitter keeps its own header at the start.</summary>
    [StructLayout(LayoutKind.Explicit)]
    internal struct Slot
    {
        [FieldOffset(64)]
        public WeakGCHandle<JointEquations> Equations;
    }
}
