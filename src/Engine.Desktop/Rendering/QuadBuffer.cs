using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>A vertex buffer of quads that is refilled every frame. Each vertex is a few float vectors.</summary>
internal sealed unsafe class QuadBuffer
{
    private const int MaxQuads = 16384;

    private readonly GL _gl;
    private readonly uint _array;
    private readonly uint _vertices;
    private readonly int _floats;
    private readonly List<float> _data = new(1 << 17);

    /// <param name="gl">The open window's OpenGL.</param>
    /// <param name="attributes">The number of floats in each vertex attribute.</param>
    public QuadBuffer(GL gl, int[] attributes)
    {
        _gl = gl;
        _floats = attributes.Sum();
        _array = gl.GenVertexArray();
        gl.BindVertexArray(_array);
        _vertices = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        var offset = 0;
        for (uint i = 0; i < attributes.Length; i++)
        {
            gl.VertexAttribPointer(
                i,
                attributes[i],
                VertexAttribPointerType.Float,
                false,
                (uint)(_floats * sizeof(float)),
                (void*)(offset * sizeof(float))
            );
            gl.EnableVertexAttribArray(i);
            offset += attributes[i];
        }
        ReadOnlySpan<int> order = [0, 1, 2, 0, 2, 3];
        var corners = new ushort[MaxQuads * 6];
        for (var i = 0; i < corners.Length; i++)
            corners[i] = (ushort)(i / 6 * 4 + order[i % 6]);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, corners, BufferUsageARB.StaticDraw);
        gl.BindVertexArray(0);
    }

    public int Count => Math.Min(_data.Count / (_floats * 4), MaxQuads);

    public void Clear() => _data.Clear();

    /// <summary>Adds a quad that covers no pixel.</summary>
    public void AddEmpty()
    {
        for (var i = 0; i < _floats * 4; i++)
            _data.Add(0);
    }

    public void Add(Vector4 v)
    {
        Add(new Vector3(v.X, v.Y, v.Z));
        _data.Add(v.W);
    }

    public void Add(Vector3 v)
    {
        Add(new Vector2(v.X, v.Y));
        _data.Add(v.Z);
    }

    public void Add(Vector2 v)
    {
        _data.Add(v.X);
        _data.Add(v.Y);
    }

    public void Upload()
    {
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        _gl.BufferData<float>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(_data), BufferUsageARB.StreamDraw);
        _gl.BindVertexArray(_array);
    }

    /// <summary>Draws some of the quads that were uploaded last.</summary>
    public void Draw(int first, int count)
    {
        count = Math.Min(count, MaxQuads - first);
        if (count > 0)
            _gl.DrawElements(PrimitiveType.Triangles, (uint)count * 6, DrawElementsType.UnsignedShort, (void*)(first * 6 * sizeof(ushort)));
    }
}
