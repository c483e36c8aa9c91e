using Silk.NET.OpenGL;
using Slipline.Engine.Desktop.Rendering;
using Slipline.Engine.Ui;

namespace Slipline.Engine.Desktop.Ui;

/// <summary>A canvas's quads in the memory of the graphics card.</summary>
internal sealed unsafe class GpuQuads
{
    private static readonly int[] FloatsOfFields = [2, 2, 2, 4, 4, 4];

    private readonly GpuTrash _trash;
    private readonly uint _array;
    private readonly uint _buffer;
    private int _version = -1;
    private int _room;

    public GpuQuads(GL gl, GpuTrash trash)
    {
        _trash = trash;
        _array = gl.GenVertexArray();
        _buffer = gl.GenBuffer();
        gl.BindVertexArray(_array);
        for (uint i = 0; i < FloatsOfFields.Length + 2; i++)
        {
            gl.EnableVertexAttribArray(i);
            gl.VertexAttribDivisor(i, 1);
        }
    }

    ~GpuQuads() => _trash.Add(_array, _buffer, 0);

    /// <summary>Sends the quads if they are new, and binds them.</summary>
    public void Update(GL gl, UiPicture picture)
    {
        gl.BindVertexArray(_array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        if (_version == picture.Version)
            return;
        _version = picture.Version;
        var quads = picture.Quads;
        if (quads.Length > _room)
        {
            _room = quads.Length * 3 / 2;
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(_room * sizeof(UiQuad)), null, BufferUsageARB.DynamicDraw);
        }
        gl.BufferSubData(BufferTargetARB.ArrayBuffer, 0, quads);
    }

    public void Draw(GL gl, UiSpan span)
    {
        // The oldest supported OpenGL has no base instance, so the attribute pointers are offset instead.
        var at = span.First * sizeof(UiQuad);
        uint field = 0;
        foreach (var floats in FloatsOfFields)
        {
            gl.VertexAttribPointer(field++, floats, VertexAttribPointerType.Float, false, (uint)sizeof(UiQuad), (void*)at);
            at += floats * sizeof(float);
        }
        for (; field < FloatsOfFields.Length + 2; at += sizeof(uint))
            gl.VertexAttribPointer(field++, 4, VertexAttribPointerType.UnsignedByte, true, (uint)sizeof(UiQuad), (void*)at);
        gl.DrawArraysInstanced(PrimitiveType.TriangleStrip, 0, 4, (uint)span.Count);
    }
}
