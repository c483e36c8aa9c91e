using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>A mesh in the memory of the graphics card, with all its parts in one list of indices.</summary>
internal sealed unsafe class GpuMesh
{
    private readonly GpuTrash _trash;
    private readonly uint _array;
    private readonly uint _vertices;
    private readonly uint _indices;
    private readonly (int First, uint Count)[] _parts;
    private int _version;

    private GpuMesh(GL gl, GpuTrash trash, Mesh mesh)
    {
        _trash = trash;
        _version = mesh.Version;
        _array = gl.GenVertexArray();
        gl.BindVertexArray(_array);
        _vertices = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, mesh.Vertices, BufferUsageARB.StaticDraw);
        _indices = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices);
        var indices = mesh.Parts.Sum(static part => part.Length);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(indices * sizeof(uint)), null, BufferUsageARB.StaticDraw);

        var size = (uint)sizeof(Vertex);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 3, VertexAttribPointerType.Float, false, size, (void*)12);
        gl.VertexAttribPointer(2, 2, VertexAttribPointerType.Float, false, size, (void*)24);
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)32);
        for (uint i = 0; i < 4; i++)
            gl.EnableVertexAttribArray(i);

        _parts = new (int, uint)[mesh.Parts.Length];
        var first = 0;
        for (var i = 0; i < _parts.Length; i++)
        {
            _parts[i] = (first, (uint)mesh.Parts[i].Length);
            if (mesh.Parts[i].Length > 0)
                gl.BufferSubData<uint>(BufferTargetARB.ElementArrayBuffer, first * sizeof(uint), mesh.Parts[i]);
            first += mesh.Parts[i].Length;
        }
        mesh.ReleaseVertices();
    }

    ~GpuMesh() => _trash.Add(_array, _vertices, _indices);

    public static GpuMesh Of(GL gl, GpuTrash trash, Mesh mesh)
    {
        var copy = (GpuMesh)(mesh.GpuCopy ??= new GpuMesh(gl, trash, mesh));
        if (copy._version != mesh.Version)
            copy.Update(gl, mesh);
        return copy;
    }

    private void Update(GL gl, Mesh mesh)
    {
        _version = mesh.Version;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        gl.BufferSubData<Vertex>(BufferTargetARB.ArrayBuffer, 0, mesh.Vertices);
    }

    public void Bind(GL gl) => gl.BindVertexArray(_array);

    /// <summary>Draws a run of parts of the mesh that is bound.</summary>
    public void Draw(GL gl, int firstPart, int lastPart)
    {
        var first = _parts[firstPart].First;
        var count = (uint)(_parts[lastPart].First - first) + _parts[lastPart].Count;
        if (count > 0)
            gl.DrawElements(PrimitiveType.Triangles, count, DrawElementsType.UnsignedInt, (void*)(first * sizeof(uint)));
    }
}
