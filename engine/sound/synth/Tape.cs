using System.Runtime.InteropServices;

namespace Marrowick.Engine;

/// <summary>
/// Samples that are needed only while a sound is being made. A piece of music takes 60 MB of them. The system lends that memory and has it
/// back at once, where garbage collection would leave holes of that size.
/// </summary>
public sealed unsafe class Tape : IDisposable
{
    readonly float* m_First;

    /// <summary>Makes a silent tape with this number of samples.</summary>
    public Tape(int length)
    {
        Length = length;
        m_First = (float*)NativeMemory.AllocZeroed((nuint)length, sizeof(float));
    }

    public int Length { get; }

    public Span<float> Samples => new(m_First, Length);

    public void Dispose() => NativeMemory.Free(m_First);
}
